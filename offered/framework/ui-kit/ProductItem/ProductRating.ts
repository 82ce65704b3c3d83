export type RatingStatistics = { averageRating?: number; reviewCount?: number };

/** A source of reviews provides one or both. Tiles prefer the statistics, unless they are zero. */
export type ProductRating = { summary?: RatingStatistics; statistics?: RatingStatistics };
