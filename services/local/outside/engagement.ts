/** What the engagement SDK answers until a test says otherwise. */
export const engagementAnswers = {
  'engagement/content cards': [
    {
      id: 'morning-briefing',
      placement: 'HomeBanner',
      templateName: 'ImageText',
      size: 'Medium',
      theme: 'Primary',
      title: 'The day in five minutes',
      description: 'Our morning briefing is in your inbox before six.',
    },
  ],
  'engagement/device id': '5e1d7c52-8f3a-4b60-9c1e-2a7d4f90b8c3',
};
