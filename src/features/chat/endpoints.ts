import { Config } from '../../core/config';
import { FEATURE_FLAGS, MODULE_NAME } from '../../core/constants/app';
import { makeServiceClient } from '../../core/service';

export const PIM_SERVICE_ENDPOINTS = {
  GET_PIM_CENTRE_GET_IN_TOUCH_CONFIG: '/get-pim-centre-get-in-touch-config',
  GET_PARTICIPANTS_FOR_CHAT_CREATION: '/get-participants-for-chat-creation',
  GET_SENDBIRD_USER_SESSION_TOKEN: '/get-sendbird-user-session-token',
  GET_USER_SENDBIRD: '/get-user-sendbird',
  GET_PIM_ATTACHMENT_UPLOAD_URL: '/get-pim-attachment-upload-url',
  CREATE_PIM_ENQUIRY: '/create-pim-enquiry',
  REMOVE_DEVICE_TOKEN: '/sendbird/remove-device-token',
} as const;

/** The service of everything between parents and centres. Its answers have their fields at the top. */
export const pimService = () => makeServiceClient({ baseURL: Config.PIM_MS_API_URL });

/** What all its requests have in common. */
export const ofParentInteraction = {
  flag: FEATURE_FLAGS.MS_PHASE_2C_PIM_PSS_DISABLED,
  module: MODULE_NAME.PARENT_INTERACTION,
};
