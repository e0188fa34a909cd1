/** Those of the common texts that can be on screen before somebody is signed in. */
export const commonAtStart = {
  cancel: 'Cancel',
  forgotPassword: 'Forgot Password',
  goodAfternoon: 'Good Afternoon',
  goodEvening: 'Good Evening',
  goodMorning: 'Good Morning',
  helloThere: 'Hello There',
  kioskParentSignInText: 'Parent Sign-In',
  later: 'Later',
  loginId: 'Login ID',
  noInternet: 'No network found. Please check your internet connection.',
  page_not_found: 'Page Not found',
  password: 'Password',
  pleaseUploadYourNric: 'Please upload a photo of your NRIC / FIN.',
  pleaseUploadYourNricForsecurityReasons:
    'For security reasons, please upload a photo of your NRIC / FIN in order to gain access to all features of the App.',
  proceed: 'Proceed',
  sorry: 'Sorry',
  uploadNow: 'Upload Now',
};
