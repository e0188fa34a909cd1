const { withMainActivity } = require('expo/config-plugins');

const START = 'super.onCreate(null)';

// Android hands a screen that it starts again the intent that it had at first. Untold, the app would open yesterday's
// link or notice at every start, and miss the one that was tapped now: React Native passes that on only while it runs.
const plainStart = `if (savedInstanceState != null || intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0) {
      intent = Intent(Intent.ACTION_MAIN)
    }
    `;
// A picture that was chosen while the system had ended the app finds nobody who waits for it. The start takes it along.
const handlers = `

  override fun onNewIntent(newIntent: Intent) {
    intent = newIntent
    super.onNewIntent(newIntent)
  }

  override fun onActivityResult(requestCode: Int, resultCode: Int, data: Intent?) {
    data?.data?.let { intent = Intent(Intent.ACTION_VIEW, it) }
    super.onActivityResult(requestCode, resultCode, data)
  }`;

/** An Android starts with what the parent tapped or chose now, and otherwise with nothing. */
module.exports = config =>
  withMainActivity(config, activity => {
    const file = activity.modResults;
    if (file.contents.includes(handlers)) return activity;
    const [before, after, ...more] = file.contents.split(START);
    if (file.language !== 'kt' || !after || more.length) {
      throw new Error('The generated MainActivity has changed');
    }
    file.contents =
      before.replace('import android.os.Build\n', 'import android.content.Intent\n$&') +
      plainStart +
      START +
      after.replace('\n  }', `$&${handlers}`);
    return activity;
  });
