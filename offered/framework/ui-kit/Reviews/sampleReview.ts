import type { ReviewRecord } from './ReviewRecord';

export const sampleReview: ReviewRecord = {
  created: '2026-03-01T12:00:00Z',
  feedback: { positive: 4 },
  isRecommended: true,
  rating: 4.5,
  text: 'Light, and it keeps its shape. I took my usual size and would do so again.',
  title: 'The shirt I reach for first',
  user: { isVerifiedBuyer: true, name: 'June' },
};
