/**
 * English texts for announcements, which the keys partly call `broadcasts`. The 30 minutes in
 * `announcementsScheduleMessage` are mere words: a change of the interval has to be made here too.
 */
export const message = {
  broadcasts: 'Announcements',
  noBroadcastsYet: 'You do not have any announcements.',
  date: 'Date',
  selectTime: 'Select Time',
  announcementsScheduleMessage: 'Please note that announcements will be scheduled in 30 minute intervals',
  alsoSendEmail: 'Also send as an Email',
  scheduled: 'Scheduled',
  notAvailable: 'This announcement is no longer available.',
  announcementSentBy: 'Announcement sent by',
  scheduledBy: 'Scheduled by',
};
