/*
 * Builds the tiles of the menu and the parameters with which a chosen one opens its screen. Both
 * lists are made through `tile` and keep switched-off entries with `showIcon` false, so the caller
 * has to filter before drawing. Labels are looked up on each call, not once when the module loads.
 * `tileParams` then works from the chosen tile's route and from whether the child is away.
 */
import type { Navigate, Opening, PlainRoute } from '../../core/routes';
import { t } from '../../i18n/t';
import { SVG_ICONS } from '../../kit/icons/ExploreMoreSVGIcons';

export interface MoreOptionsMenuItem {
  /**
   * Unique across both lists, even where they share a route: `Support` is 12 in the full one and
   * 22 in the limited one.
   */
  id: number;
  route: PlainRoute;
  name: string;
  icon: string;
  showIcon: boolean;
}

/**
 * A switch left out counts as off. `isEnabledPIM` works both ways: on, it shows
 * `ParentInteraction` and hides `Support`, so exactly one of the two is visible.
 */
export interface MenuSwitches {
  isEnabledCJ?: boolean;
  isEnabledPIM?: boolean;
  showAboutUs?: boolean;
  showEPWebview?: boolean;
}

/**
 * Ties `tile` to the keys of the icon table, so that a misspelt one fails to compile.
 */
type Icon = keyof typeof SVG_ICONS;

const tile = (
  id: number,
  route: PlainRoute,
  name: string,
  icon: Icon,
  showIcon = true,
): MoreOptionsMenuItem => ({
  id,
  route,
  name,
  icon: SVG_ICONS[icon],
  showIcon,
});

/** Everything that a school offers, in the order in which it is drawn. */
export const MORE_OPTIONS_MENU_ALL = ({
  isEnabledCJ = false,
  isEnabledPIM = false,
  showAboutUs = false,
  showEPWebview = false,
}: MenuSwitches): MoreOptionsMenuItem[] => [
  tile(0, 'Calendar', 'Calendar', 'CALENDAR'),
  tile(1, 'Event', t('event.events'), 'EVENT'),
  tile(2, 'Photos', t('photoAlbum.photos'), 'PHOTO_ALBUM'),
  tile(3, 'ClassAttendance', t('common.classAttendance'), 'CLASS_ATTENDANCE'),
  tile(
    4,
    'CareJournal',
    t('careJournal.careJournal', { defaultValue: 'Care Journal' }),
    'CARE_JOURNAL',
    isEnabledCJ,
  ),
  tile(5, 'Health', t('health.childHealthText'), 'TEMPERATURE'),
  tile(6, 'Enrichment', t('common.enrichment'), 'ENRICHMENT', showEPWebview),
  tile(7, 'Resources', t('common.classResources'), 'RESOURCES'),
  tile(8, 'Portfolio', t('common.portfolio'), 'PORTFOLIO'),
  tile(9, 'AccountStatement', t('statementOfAccounts.statementOfAccounts'), 'STATEMENT_OF_ACCOUNT'),
  tile(10, 'GiroSetup', t('giro.giroSetup'), 'GIRO'),
  tile(11, 'TabSwitcherComponent', t('transferAndWithdraw.transferAndWithdraw'), 'TRANSFER_AND_WITHDRAWAL'),
  tile(12, 'Support', t('common.helpAndSupport'), 'HELP_AND_SUPPORT', !isEnabledPIM),
  tile(13, 'AccountSettings', t('common.myProfileText'), 'MY_PROFILE'),
  tile(14, 'Guardians', t('common.parentsAndGuardians'), 'GUARDIANS'),
  tile(15, 'AboutUs', 'About Us', 'ABOUTUS', showAboutUs),
  tile(16, 'ParentInteraction', 'Get in Touch', 'PARENT_INTERACTION', isEnabledPIM),
];

/** For parents whose child doesn't attend yet, or not for now. */
export const MORE_OPTIONS_MENU_LIMITED = ({
  isEnabledPIM = false,
}: MenuSwitches = {}): MoreOptionsMenuItem[] => [
  tile(20, 'AccountSettings', t('common.myProfileText'), 'MY_PROFILE'),
  tile(21, 'Guardians', t('common.parentsAndGuardians'), 'GUARDIANS'),
  tile(22, 'Support', t('common.helpAndSupport'), 'HELP_AND_SUPPORT', !isEnabledPIM),
  tile(23, 'ParentInteraction', 'Get in Touch', 'PARENT_INTERACTION', isEnabledPIM),
];

/** What a tile hands to its screen: whether the tab bar stays, and where the screen's own way back leads. */
export function tileParams(route: PlainRoute, isChildAway: boolean, navigate: Navigate): Opening {
  // Comes before the route is looked at, so it holds for every tile. The way back repeats
  // `showTabBar: false` for the menu, because the tab bar reads it from the parameters of the
  // screen on top.
  if (isChildAway) {
    return {
      showTabBar: false,
      showOnlyTechnicalAssistance: true,
      goBack: () => navigate('MoreOptions', { showTabBar: false }),
    };
  }
  if (route === 'Photos' || route === 'CareJournal') {
    return { showTabBar: false, goBack: () => navigate('MoreOptions') };
  }
  return { showTabBar: true, showOnlyTechnicalAssistance: false };
}
