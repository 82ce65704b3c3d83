import { addressFragment } from './commonFragments';
import { createDocument } from './createDocument';

export const distanceFragment = `fragment Distance on Distance {
  unit
  value
}`;

export const momentFragment = createDocument(
  `fragment Moment on Moment {
  id
  createdAt
  description
  distance { ...Distance }
  galleryImagesUrls
  hidden
  imageUrl
  location { ...VoskAddress }
  loyaltyPoints
  redeemable
  title
  unlocked
}`,
  distanceFragment,
  addressFragment,
);

export const achievementProgressFragment = `fragment AchievementProgress on AchievementProgress {
  currentProgress
  requiredProgress
}`;

export const achievementFragment = createDocument(
  `fragment Achievement on Achievement {
  id
  achievedAt
  achievementProgress { ...AchievementProgress }
  appLink
  createdAt
  description
  handle
  name
  points
}`,
  achievementProgressFragment,
);
