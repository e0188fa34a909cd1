/**
 * The texts that this app has added to the schools' list of keys. A school's own file lacks them and replaces all
 * others: these show all the same.
 */
export const own = {
  careJournal: {
    notSent:
      'Somebody else has recorded this already today. What you have entered here is not sent: please tell the teachers in a message.',
  },
  auth: {
    signInNotRemoved:
      'You are signed out, but this phone has kept your sign-in. Close the app and open it again to remove it.',
  },
  common: {
    alreadyCheckedIn: 'Already Checked In',
    alreadyCheckedOut: 'Already Checked Out',
    chooseAgain: 'Your phone closed the app while you were choosing. Please choose the photo or file again.',
    missingCheckInErrorMessageDayToCome:
      'By the clock of your phone, this day has not begun. Please approach centre staff to add the record.',
    pageNotOpen: "This page isn't open to you, or it is no longer there.",
  },
  event: {
    cancelled: 'This event has been cancelled.',
    notAvailable: "This event can't be opened. It may have been cancelled.",
    hasChanged: 'The centre has changed this event. Please check its date and place before you save.',
    replyHasChanged: 'The reply to this event has changed meanwhile. Please check it before you save.',
    replySaved: 'Your reply has been saved.',
  },
  guardian: {
    changedMeanwhile:
      'Somebody else has changed this guardian in the meantime. Please check the details and save again.',
  },
  transferAndWithdraw: {
    changedMeanwhile:
      'Somebody else has changed this request in the meantime. Please check it before you go on.',
    otherAccountGiven:
      'Another bank account was given for this child meanwhile. Please check it before you go on.',
    paperNotFiled:
      "The school can't file this document yet: {{paper}}. Please try again later, or ask your centre.",
  },
  giro: {
    applicationPending: 'A GIRO application is pending already. Please check it before you send another one.',
  },
  statementOfAccounts: {
    billsHaveChanged: 'These bills have changed. Please check what is still to be paid.',
  },
};
