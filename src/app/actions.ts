/** Every action of the app by name, for whoever looks for one. Inside the app, import the file that has it. */
export { showCustomAlert, showErrorMessage, showLoader } from '../core/errors';
export { getSchoolConfig } from '../core/schoolConfig';
export * from '../features/auth/actions/account';
export * from '../features/auth/actions/device';
export * from '../features/auth/actions/signIn';
export * from '../features/auth/actions/signOut';
export * from '../features/auth/actions/userDetails';
export * from '../features/chat/actions/chatDevice';
export * from '../features/checkin/actions/checkInOut';
export * from '../features/checkin/actions/children';
export * from '../features/events/actions/findAllConfigCategory';
export * from '../features/health/actions/classAttendance';
export * from '../features/health/actions/healthRecords';
export * from '../features/home/actions/classOps';
export * from '../features/home/actions/feed';
export * from '../features/home/actions/images';
export * from '../features/home/actions/likes';
export * from '../state/coreActions';
