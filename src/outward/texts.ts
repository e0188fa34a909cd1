import { installUnlessThere } from '../i18n/t';
import { en } from '../i18n/tables/en';

// An app of its own doesn't run the start-up that does this here.
installUnlessThere(en);
