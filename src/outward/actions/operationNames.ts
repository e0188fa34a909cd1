// What the backend calls the operations that are put together by name.
export const FindAllAuthorisedPersonal = 'findAllAuthorisedPersonal';
export const AddAuthorisedPersonal = 'addAuthorisedPersonal';
export const FindAllGuardians = 'findAllGuardian';
export const AddChildGuardian = 'addChildGuardian';
export const UpdateChildGuardian = 'updateChildGuardian';
export const GetHolidaysOfYearForCalendar = 'getHolidaysOfYearForCalendar';
