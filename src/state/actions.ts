/** Every action of the app by name, for whoever looks for one. Inside the app, import the file that has it. */
export { showCustomAlert, showErrorMessage, showLoader } from '../core/errors';
export { getSchoolConfig } from '../core/schoolConfig';
export * from './coreActions';
