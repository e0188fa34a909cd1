/**
 * English texts for applying for a child's leave and for cancelling it.
 */
export const leave = {
  pleaseSelectLeaveType: 'Leave Type',
  applyLeave: 'Apply Leave',
  requestForLeave: 'When will your child be away?',
  leaveDetails: 'Leave Details',
  cancelLeave: 'Cancel Leave',
  leaveSuccessfullyCancelled: 'Leave application cancelled.',
};
