/*
 * Lists the bills of one period between its previous balance and its total, and offers downloads.
 * The same list has two modes, set by page.selection: normally the head holds the paid mark and
 * the download menu, while during a selection it holds a hint and Cancel, and the bills can be
 * ticked. The choice in DownloadMenu goes to page.chooseDownload, together with the period's PDF
 * address unless the tab is the unbilled one.
 */
import { StyleSheet, View } from 'react-native';
import { t } from '../../../i18n/t';
import { AnchoredMenu, MenuOption, useAnchor } from '../../../kit/base/AnchoredMenu';
import { Touch } from '../../../kit/base/Touch';
import { Icon } from '../../../kit/Icon';
import { StyledText } from '../../../kit/StyledText';
import { baseStyles, baseStylesV2 } from '../../../kit/theme';
import { money } from '../money';
import { amountOf, billId, SOA_CONSTANTS } from '../statement';
import type { StatementPeriod } from '../types';
import { AmountRow } from './AmountRow';
import { BillCard } from './BillCard';
import { TAB, type StatementPage } from './useStatement';

interface Props {
  page: StatementPage;
  /**
   * May be missing; the list is then empty and says so, and both amounts are formatted from
   * undefined.
   */
  period?: StatementPeriod;
  options?: typeof SOA_CONSTANTS.DOWNLOAD_OPTIONS;
}

/** The bills of one statement, between the former balance and the new one. */
export function StatementDocuments({ page, period, options = SOA_CONSTANTS.DOWNLOAD_OPTIONS }: Props) {
  // selection is undefined outside the selection mode. An empty array is truthy, so the mode holds
  // before the first tick and after the last one is removed. Ticks are matched by billId, so lines
  // that share an id are ticked together.
  const { tab, selection } = page;
  // Both conditions are needed: on the other tabs a period with the status PAID gets no mark here.
  const isPaid = tab === TAB.HISTORY && period?.paymentStatus === SOA_CONSTANTS.PAID;
  const documents = period?.items ?? [];
  return (
    <View style={styles.period}>
      {selection ? (
        <View style={styles.head}>
          <StyledText style={styles.text}>{t('common.selectToDownloadFiles')}</StyledText>
          <Touch onPress={page.endSelection}>
            <StyledText style={styles.cancel}>{t('common.Cancel')}</StyledText>
          </Touch>
        </View>
      ) : (
        <>
          <View style={styles.head}>
            <View style={styles.paid}>
              {isPaid && (
                <>
                  <Icon
                    set="material"
                    name="check-circle"
                    size={18}
                    color={baseStylesV2.baseColor.status.success}
                  />
                  <StyledText style={styles.text}>{t('statementOfAccounts.paid')}</StyledText>
                </>
              )}
            </View>
            <DownloadMenu
              options={options}
              onChoose={option =>
                page.chooseDownload(option, tab === TAB.UNBILLED ? '' : period?.eStatementPdfURL)
              }
            />
          </View>
          <AmountRow label={t('statementOfAccounts.previousBalance')} value={money(period?.lastDue)} />
        </>
      )}
      {documents.map((document, place) => (
        <BillCard
          // One number may stand in several lines.
          key={place}
          document={document}
          amount={amountOf(document)}
          onOpen={() => page.showDocument(document.url)}
          onTick={selection && (() => page.tick(document))}
          isTicked={selection?.some(({ id }) => id === billId(document))}
        />
      ))}
      {!documents.length && (
        <StyledText style={styles.empty}>{t('statementOfAccounts.documentsAreNotAvailable')}</StyledText>
      )}
      <View style={styles.total}>
        <AmountRow
          isBold
          label={t(`statementOfAccounts.${tab === TAB.UNBILLED ? 'totalUnbilled' : 'totalPayable'}`)}
          value={money(period?.totalDue)}
        />
      </View>
    </View>
  );
}

interface DownloadMenuProps {
  options: typeof SOA_CONSTANTS.DOWNLOAD_OPTIONS;
  /**
   * Gets the option's value, not the label that the parent reads.
   */
  onChoose: (option: string) => void;
}

/**
 * A round button with the menu that hangs from it. The anchor doubles as the open state: while
 * there is none, aria-expanded is false.
 */
function DownloadMenu({ options, onChoose }: DownloadMenuProps) {
  // Moves the menu left until its right edge meets the button's. A button at x 300 with a width of
  // 32 ends at 332; the menu then starts at 300 + 32 - 210 = 122 and ends at 332 as well.
  const { field, anchor, open, close } = useAnchor(place => ({
    ...place,
    x: place.x + place.width - MENU_WIDTH,
  }));
  return (
    <>
      <Touch ref={field} label="Download" aria-expanded={!!anchor} style={styles.download} onPress={open}>
        <Icon set="material" name="file-download" size={20} color={baseStyles.darkBlue} />
      </Touch>
      <AnchoredMenu anchor={anchor} onClose={close} onBack={close} label="Download" style={styles.menu}>
        {options.map(({ label, value }) => (
          <MenuOption
            key={value}
            role="menuitem"
            text={label}
            onPress={() => {
              // Closed before the choice is passed on, because a choice that starts a selection
              // replaces the head and unmounts this menu with it.
              close();
              onChoose(value);
            }}
          />
        ))}
      </AnchoredMenu>
    </>
  );
}

const { neutral, status } = baseStylesV2.baseColor;
/**
 * Used for the position and for the style; if the two differed, the right edges would no longer
 * meet. DownloadMenu can stand above this line because it reads the value when it renders, after
 * the module has run.
 */
const MENU_WIDTH = 210;

const styles = StyleSheet.create({
  period: { paddingHorizontal: 20, paddingBottom: 12 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
  paid: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { ...baseStylesV2.font.h8, color: neutral.darkestGrey },
  cancel: { fontFamily: baseStyles.latoBold, fontSize: baseStylesV2.fontSize.size14, color: status.warning },
  empty: { paddingVertical: 24, textAlign: 'center', ...baseStylesV2.font.h8, color: neutral.darkGrey },
  total: { paddingVertical: 14 },
  download: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 0.3,
    borderColor: neutral.grey,
  },
  menu: { width: MENU_WIDTH },
});
