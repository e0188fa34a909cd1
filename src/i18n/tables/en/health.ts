/**
 * English texts for health records, injuries and the daily temperature. `en` and `later` both take
 * this table in under `health`, so a text is found by a path such as `health.temp`, and renaming a
 * key changes that path.
 */
export const health = {
  injuryType: 'Injury Type',
  reportedBy: 'Reported By',
  healthRecords: 'Health Records',
  pleaseAddInjuryType: 'Please add injury type.',
  temperaturePhrase: 'What is your temperature today?',
  temperatureInputLabel: 'Enter your temperature. ',
  selectInjuryType: 'Select Injury Type',
  temp: 'Temp',
  noTemperatureRecords: 'No Temperature Records for this month.',
  temperatureText: 'Temperatures',
  noHealthRecords: 'No Health Records for this month.',
  childHealthText: 'Child Health',
  decliningChildCheckInNote:
    "Declining a child's check-in will remove the check-in time, temperature and health observation(s) records for the day",
};
