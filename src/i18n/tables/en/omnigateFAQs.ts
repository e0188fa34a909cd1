/**
 * English questions and answers about logging in with an Omnigate account. A question stands
 * before its answer: `iAmEnrolling` asks and `youHaveTheOption` replies, while `ICantLoginTo` has
 * two replies, `forNewParents` and `forExistingParents`. The keys don't show which is which, so a
 * screen has to pair them itself. Two keys begin with a capital, `IfIDismissed` and
 * `ICantLoginTo`, and a lookup must spell them so. `{{schoolName}}` is a slot to be filled in, and
 * has to survive any rewording. Several answers quote labels such as “Log In with Email” and
 * “Forgot Password”; when a label changes, the quotation here must follow.
 */
export const omnigateFAQs = {
  iAmEnrolling: 'I am enrolling my child with {{schoolName}}. Do I need an Omnigate account?',
  youHaveTheOption:
    'No, it is your choice. You can log in with the email and password of your parent account, or connect an Omnigate account and log in with that.',
  faqOmnigateCanIStillQuestion:
    'Can I still log in with my email and password after connecting my Omnigate account?',
  faqOmnigateYesYouCanStill:
    'Yes. Your email and password keep working. Choose “Log In with Email” on the login page.',
  ifIHaveAnExistingOmnigate: 'I already have an Omnigate account. How do I use it here?',
  afterYouConnect:
    'Choose “Log In with Omnigate” on the login page, then log in once with your parent account to connect the two. After you connect them, Omnigate alone is enough.',
  ifIHadDeletedMyOmnigateAccount: 'I have deleted my Omnigate account. Can I still use this app?',
  yourParentPortalAccount:
    'Yes. Your parent account and your child’s records are not affected. Log in with your email and password instead.',
  mySpouseHasAOmnigateAccount:
    'My spouse has already connected an Omnigate account. Can I connect mine as well?',
  yesAsEachParentWill:
    'Yes. Each parent has a parent account of their own, and each can be connected to that parent’s own Omnigate account.',
  IfIDismissed: 'I dismissed the reminder to connect my Omnigate account. Where can I still do it?',
  youCanGoToYourProfile: 'Open More, then My Profile, and choose “Connect with Omnigate”.',
  ICantLoginTo: 'I can’t log in. What should I do?',
  forNewParents:
    'New parents: your account opens on your child’s first day of school. Before that day you may not be able to log in yet.',
  forExistingParents:
    'Existing parents: check that you are using the email address registered with the centre. If you don’t remember your password, choose “Forgot Password” on the login page.',
  ifIWouldLike: 'I would like to disconnect Omnigate from my parent account. How do I do that?',
  pleaseSubmitASupport:
    'Please send us a request through Help & Support in this app, or ask the staff at your centre. We will help you from there.',
  theParentApp: 'The app does not open the Omnigate login page, or stays on it. What can I do?',
  doMakeSureThat:
    'Make sure that your phone is connected to the internet and that the app and your phone’s browser are up to date. Then close the app, open it and try again.',
  iHaveAQuestion: 'I have a question that is not answered here. Whom can I ask?',
};
