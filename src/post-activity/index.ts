export { PostActivity } from './PostActivity';
export { StatusLabel } from './StatusLabel';
