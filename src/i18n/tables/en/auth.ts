/**
 * English wording for logging in and for joining another login to the school account, including
 * what is said when the two don't match or can't be joined. `t` puts the school's name in when a
 * text is asked for, and one `schoolName` fills both places in a text that names it twice. Without
 * that option the placeholder goes together with the blank before it, so 'Current {{schoolName}}
 * Email' reads "Current Email". A renamed key raises no error at run time: a caller that still
 * asks for `currentBU_Mobile` would show "Current BU Mobile".
 */
export const auth = {
  connectYourOmnigate: 'Connect Account With Your Omnigate',
  logInWithEmail: 'Log In with Email',
  logInWithOmnigate: 'Log In with Omnigate',
  connectToEmailAccount: 'Log in to {{schoolName}}',
  connectOmnigateToOv2:
    'To connect Omnigate to your {{schoolName}} account, please login using your {{schoolName}} login ID and password.',
  connectOmnigateOnce: 'You will only need to do this once.',
  contactDetailNotMatch: 'Contact Details Do Not Match',
  proceedToConnectOmnigateDes:
    'You can still proceed to connect your accounts, but please note that all communications from {{schoolName}} will be done through the contact details stored in our records.',
  proceedToConnectOmnigate: 'Proceed to connect your Omnigate account?',
  emailAddress: 'Email Address',
  omnigateEmail: 'Omnigate Email',
  currentBU_Email: 'Current {{schoolName}} Email',
  mobileNumber: 'Mobile Number',
  omnigateMobile: 'Omnigate Mobile no.',
  currentBU_Mobile: 'Current {{schoolName}} Mobile no.',
  yourOmnigateAccountConnected:
    'Your Omnigate account has now been connected to your {{schoolName}} account.',
  continue: 'Continue',
  benefitsOmnigate: 'Omnigate Benefits & FAQ',
  benefits: 'Benefits',
  faqs: 'FAQs',
  connectYourOmnigatModalContent:
    'You can now connect your {{schoolName}} account with Omnigate. Omnigate allows you to access many of Corvan’s apps and services through a Single Sign-On (SSO).',
  connectNow: 'Connect Now',
  omnigateServices:
    "1. Single Sign On (SSO) log in access to many of Corvan's app and services across multiple devices.",
  omnigateNotAvailableError: 'Account access expired or invalid. Please try to login again.',
  omnigateAccountInUse: 'Unable to Connect With Omnigate Account',
  error: 'Error',
  accountConnected: 'Account Connected',
  unableConnectOvAccount: 'Unable to Connect With {{schoolName}} Account',
  withdrawLoginMsg: 'Your child has already graduated or withdrawn.',
};
