/**
 * English wording for lists and details of events. Callers pass `userName` and `count`: a count of
 * 3 reads "Show All (3)", none at all "Show All ()".
 */
export const event = {
  allEvents: 'All Events',
  nameUpcomingEvents: "{{userName}}'s Upcoming Events",
  latestEvents: 'Latest Events',
  showAllCount: 'Show All ({{count}})',
  noEventsYet: 'There are no Events at the moment.',
  events: 'Events',
  statusPending: 'Pending',
  noEventsFound: 'No events available at the moment.',
  eventDate: 'Event Date',
  eventLocation: 'Event Location',
  rsvpDetailsChange: 'Please contact the centre if you wish to change your RSVP details.',
};
