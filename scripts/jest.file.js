// Whatever loads this module gets one fixed string, 'file'.
module.exports = 'file';
