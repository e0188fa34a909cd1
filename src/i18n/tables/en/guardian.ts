/**
 * English wording for adding, checking and removing a child's guardians, with notes on the papers
 * they must bring. The keys that end in Zh hold Chinese although the table is English, so a screen
 * can show both languages without another table being installed. No text here has a placeholder,
 * so `t` gives each one back as it stands and ignores options. Long explanations are split into
 * numbered keys, such as the steps of the verification, and read in that order. Callers must match
 * a key letter by letter, odd spellings included; otherwise `t` makes words of the key itself, as
 * "Nric No" for `nricNo`.
 */
export const guardian = {
  guardianProfiles: "Guardian's Profile",
  checkInZh: '登入',
  checkOutZh: '退出',
  welcomeBack: 'Welcome back,',
  welcomeBackZh: '欢迎',
  contactNumber: 'Contact Number',
  emailAddress: 'Email Address',
  unverifiedGuardianNote: 'The guardian must bring their NRIC/FIN/Passport for verification purposes',
  guardianEnsureVerification: 'How do you ensure that your guardian gets verified?',
  guardianEnsureStep1: 'You will be required to provide the Guardian(s) with their login information.',
  guardianEnsureStep2:
    'The registered Guardian(s) will need to bring their original NRIC/FIN/Passport on the first visit for our verification.',
  createNoticeGuideLine: 'Please take note of the following:',
  guardianIdentificationText: 'Guardian’s NRIC/FIN/Passport Number',
  gurdianIdentificationTextInfo:
    'The Guardian’s NRIC/FIN/Passport Number will be used to enable the Guardian to check-in and check-out your child from the centre.',
  guardianFullName: "Guardian's Full Name (as in NRIC/FIN/Passport No.)",
  enterGuardianName: 'Enter your guardian name',
  reviewGuardianDetails: 'Review Your Guardian Details',
  checkInOutAccess: 'Check-in/out Access for Children',
  verifyGurdianDetailsAreCorrect: 'Please check and ensure that the Guardian’s details are correct.',
  nricNo: 'NRIC No.',
  enterGuardianEmail: 'Enter guardian Email Address',
  personalDetails: 'Personal Details',
  emptyGuardianText1: 'To add a guardian, please click on the ‘+’ sign.',
  emptyGuardianText2:
    'To ensure the safety of your child, we will need to verify the guardian details and photo.',
  emptyGuardianText3:
    'Please ensure that the guardian brings their NRIC/FIN/Passport to our centre to check-in and check-out for your child for the first time',
  discardGuardianInputConfirmation:
    'You are going to discard this Guardian details. When you discard all input will be deleted. Discard Guardian input?',
  discardNewGuardian: 'Discard New Guardian',
  discardGuardianToast: 'Discard Guardian Input detail Succesfully. ',
  removeGuardianAccount: 'Remove Guardian Account?',
  removeGuardianConfirmation:
    'If you unselect all children, this guardian will be removed from your account. Would you like to proceed?',
  scheduledDateRangeValidityError: 'From date should be greater than To date',
  guardianResetPassword:
    'Please share the login information with the guardian. Do note that you are only able to share it once. If you forget to share, you may reset the password for the guardian through their profile in the Parent app.',
  addGuardianInitPromptContent:
    "To proceed with the adding of Guardian, you will be required to upload a recent profile photo as well as the front and back photos of the Guardian's NRIC/FIN/Passport.",
};
