export type RatingStatistics = { averageRating?: number; reviewCount?: number };

export type ProductReview = { summary?: RatingStatistics; statistics?: RatingStatistics };
