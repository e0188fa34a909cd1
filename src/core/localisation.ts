/*
 * Installs the app's texts in two stages: a built-in table first, then the table that the school's
 * server returns for the same language. Both go through setI18nConfig, which picks the language,
 * sets the layout direction and hands the table to installTexts. A request that fails is noted
 * under one name, so that askForMissed can repeat it later.
 */
import { installTexts, type TranslationTable } from '../i18n/t';
import { start } from '../i18n/tables/en/start';
import { bestLanguage, forceLayoutDirection } from '../platform/locale';
import { Config, getSchoolIdByBundleID } from './config';
import { APP_ENVIRONMENTS } from './constants/app';
import { log } from './log';
import { noteMissed } from './missed';
import { getSchoolId } from './storage';

type Tables = Record<string, () => TranslationTable | Promise<TranslationTable>>;

/** English is at hand at once; Chinese is a file of its own, fetched when asked for. */
const builtInTables: Tables = {
  en: () => start,
  zh: () => import('../i18n/tables/zh').then(({ zh }) => zh),
};

export const LocalisationUtils = {
  /** What schools wrote themselves, by language. */
  RemoteLocalisationaData: {} as Tables,

  /** Installs the app's own texts, English ones before it returns; the school's own replace them on arrival. */
  async init(language = Config.DEFAULT_LANGUAGE): Promise<void> {
    await LocalisationUtils.initLocalisation(language);
    // Later answers choose among all the tables kept here, so those of an earlier language or
    // school must go before the new request starts.
    LocalisationUtils.RemoteLocalisationaData = {};
    // Not awaited, so a slow network doesn't hold up the start. The method catches its own
    // failures, so no rejection is left unhandled.
    void LocalisationUtils.setRemoteLocalisationConfig(language);
  },

  initLocalisation: (language = Config.DEFAULT_LANGUAGE): Promise<void> =>
    LocalisationUtils.setI18nConfig({ [language]: builtInTables[language] }, language),

  async setI18nConfig(tables: Tables, languageTag = Config.DEFAULT_LANGUAGE): Promise<void> {
    // The direction comes with the best match; without a match the tag itself is used, left to
    // right, and must then be a key of the tables.
    const { language, isRTL } = bestLanguage(Object.keys(tables)) ?? { language: languageTag, isRTL: false };
    forceLayoutDirection(isRTL);
    const table = tables[language]();
    // Only a promise is awaited. Awaiting a plain table too would put off the English texts until
    // after init has yielded.
    installTexts(table instanceof Promise ? await table : table);
  },

  async fetchSchoolID(): Promise<number> {
    // A stored 0 counts as no school, as null does.
    return (await getSchoolId()) || getSchoolIdByBundleID(Config.BUNDLE_ID);
  },

  /** Any failure leaves the installed texts in place. */
  async setRemoteLocalisationConfig(language = Config.DEFAULT_LANGUAGE): Promise<void> {
    if (Config.APP_ENV === APP_ENVIRONMENTS.local) return;
    // Keeps the language but not the school: a repeat reads the id again, so it asks for the
    // school stored by then.
    const again = () => LocalisationUtils.setRemoteLocalisationConfig(language);
    try {
      const schoolID = await LocalisationUtils.fetchSchoolID();
      // Own keys only, so an inherited name such as "toString" doesn't pass for a language.
      if (!Object.hasOwn(builtInTables, language)) return;
      const response = await fetch(
        Config.REMOTE_LOCALISATION_URL.replace('SCHOOL_ID', String(schoolID)).replace('LANGUAGE', language),
      );
      if (!response.ok) {
        noteMissed('texts', again);
        log(
          `
          API Failure for fetching remote localisation config for language: ${language} with schoolID: ${schoolID},
          returned http status: ${response.status} with statusText: ${response.statusText}. Falling back to local config.`,
          {},
          'info',
        );
        return;
      }
      const content = (await response.json())?.Content;
      // An empty table {} passes this check and replaces every text. Without a table the question
      // isn't noted as missed, since the server did answer.
      if (!content) {
        log('Remote localisation fetch did not return data.content', {}, 'info');
        return;
      }
      LocalisationUtils.RemoteLocalisationaData[language] = () => content;
      await LocalisationUtils.setI18nConfig(LocalisationUtils.RemoteLocalisationaData, language);
    } catch (error) {
      // Reached also when the body isn't JSON or the id can't be read. The shared name means that
      // repeated failures leave one question, the latest.
      noteMissed('texts', again);
      log((error as Error).message, {}, 'error');
    }
  },
};
