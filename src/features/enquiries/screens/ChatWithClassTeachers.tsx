import { SubjectForm } from './SubjectForm';

/** For centres whose teachers don't chat. */
export default function ChatWithClassTeachers() {
  return <SubjectForm title="Chat With Class Teachers" />;
}
