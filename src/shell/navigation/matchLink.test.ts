/*
 * Links are matched against the app's real route tree, so a changed route name or path pattern
 * shows up here. The first table checks the screen at the end of the path and the exact
 * parameters; the second lists links that must yield undefined.
 */
import { matchLink } from './matchLink';

const prefix = 'zozivudavav://';
const checkIn = 'OVTabNavigator/OVCheckInOutNavigator/OVCheckInOutRoutes/Home';
const more = 'OVTabNavigator/OVMoreOptionsNavigator/OVMoreOptionRoutes';

// Parameters come from the path alone and stay strings: of "/12?parentID=9&screen=Login" only
// childID "12" is left.
test.each<[string, string, Record<string, string>]>([
  [`${checkIn}/12/34/2024-01-31`, 'CheckInOutHome', { childID: '12', centreID: '34', CIDate: '2024-01-31' }],
  [checkIn, 'CheckInOutHome', {}],
  [`${checkIn}/12?parentID=9&screen=Login`, 'CheckInOutHome', { childID: '12' }],
  [`${more}/CareJournal`, 'CareJournal', {}],
  [`${more}/CareJournal/2`, 'CareJournal', { tabId: '2' }],
  [`${more}/CreateCareJournal/5`, 'CreateCareJournal', { childId: '5' }],
  [`${more}/CreateCareJournal/1/5`, 'CreateCareJournal', { type: '1', childId: '5' }],
  [`${more}/ParentInteraction/GroupChannel/sendbird_1`, 'GroupChannel', { channelUrl: 'sendbird_1' }],
  [`${more}/EventDetail/1/2/`, 'EventDetail', { childID: '1', eventID: '2' }],
  [`${more}/UserProfile`, 'UserProfileView', {}],
  ['OVAuthRoutes/Login', 'OVLogin', {}],
  ['OVAuth/OVAuthRoutes/ForgotPassword', 'ForgotPassword', {}],
  ['PageNotFound', 'PageNotFound', {}],
])('%s', (link, route, params) => {
  const target = matchLink(prefix + link, prefix);
  expect(target?.path.at(-1)).toBe(route);
  expect(target?.params).toEqual(params);
});

// Among these are a bare prefix, paths that end at a navigator, outcome pages, a foreign scheme
// and a broken percent escape, which must not throw either.
test.each([
  prefix,
  `${prefix}OVTabNavigator`,
  `${prefix}OVTabNavigator/OVHomeNavigator`,
  `${prefix}${more}/Nowhere`,
  `${prefix}${more}/SubmissionSuccess`,
  `${prefix}OVAuthRoutes/Maintenance`,
  `${prefix}OVAuth/OVAuthRoutes/Maintenance`,
  `${prefix}${more}/Health`,
  `${prefix}${more}/Health/%E0%A4%A`,
  `other://${checkIn}`,
  '',
])('"%s" opens nothing', link => {
  expect(matchLink(link, prefix)).toBeUndefined();
});
