export { PostActivity } from '../post-activity/PostActivity';
export { StatusLabel } from '../post-activity/StatusLabel';
