export type RatingStatistics = { averageRating?: number; reviewCount?: number };

export type ProductRating = { summary?: RatingStatistics; statistics?: RatingStatistics };
