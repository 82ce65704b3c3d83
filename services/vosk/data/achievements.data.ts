/** The achievements: the counted actions, the required number, the points, and the link of the card. */
export const achievementRows = {
  achievement__first_order: { counts: 'orders', required: 1, points: 100, link: '/shop' },
  achievement__five_orders: { counts: 'orders', required: 5, points: 250, link: '/shop' },
  achievement__twenty_orders: { counts: 'orders', required: 20, points: 500, link: '/shop' },
  achievement__store_visit: { counts: 'visits', required: 1, points: 150, link: '/id/moments' },
  achievement__all_stores: { counts: 'moments', required: 4, points: 400, link: '/id/moments' },
  achievement__first_drawing: { counts: 'entries', required: 1, points: 50, link: '/drawings' },
  achievement__ten_drawings: { counts: 'entries', required: 10, points: 200, link: '/drawings' },
  achievement__birthday: { counts: 'birthdays', required: 1, points: 100, link: '/account/personal-details' },
  achievement__first_moment: { counts: 'moments', required: 1, points: 75, link: '/id/moments' },
  achievement__eight_moments: { counts: 'moments', required: 8, points: 600, link: '/id/moments' },
  achievement__ten_orders: { counts: 'orders', required: 10, points: 350, link: '/shop' },
  achievement__five_drawings: { counts: 'entries', required: 5, points: 100, link: '/drawings' },
  achievement__ten_visits: { counts: 'visits', required: 10, points: 300, link: '/id/moments' },
  achievement__style_quiz: { counts: 'quizzes', required: 1, points: 75, link: null },
} as const;
