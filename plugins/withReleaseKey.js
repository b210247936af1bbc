/**
 * Makes release builds sign with a key named in the environment, by editing the generated Gradle
 * file as text. A check appended to that file stops a release while any of the variables is unset.
 */
const { withAppBuildGradle } = require('expo/config-plugins');

// Gradle reads the environment itself, so the generated project holds no password.
const SIGNING_CONFIG = `
        release {
            def path = System.getenv('RELEASE_KEYSTORE_FILE')
            storeFile path ? new File(projectRoot).toPath().resolve(path).toFile() : null
            storePassword System.getenv('RELEASE_KEYSTORE_PASSWORD')
            keyAlias System.getenv('RELEASE_KEY_ALIAS')
            keyPassword System.getenv('RELEASE_KEY_PASSWORD')
        }`;

/**
 * Waits for the task graph, so debug builds need no key. The escaped `\${` leaves that expression
 * to Groovy.
 */
const CHECK = `
gradle.taskGraph.whenReady { graph ->
    def missing = ['RELEASE_KEYSTORE_FILE', 'RELEASE_KEYSTORE_PASSWORD', 'RELEASE_KEY_ALIAS', 'RELEASE_KEY_PASSWORD'].findAll { !System.getenv(it) }
    def isRelease = ['packageRelease', 'packageReleaseBundle'].any { graph.hasTask("$project.path:$it") }
    if (isRelease && missing) throw new GradleException("A release needs a key of your own: set \${missing.join(', ')}. The README tells how.")
}
`;

/** The template signs releases with a key that everybody has. */
module.exports = (config) =>
  withAppBuildGradle(config, (gradle) => {
    // `[^}]*?` keeps the match inside the release block, so the debug build type keeps its key.
    const signed = gradle.modResults.contents
      .replace(/(buildTypes \{[\s\S]*?release \{[^}]*?signingConfigs)\.debug/, '$1.release')
      .replace('signingConfigs {', `signingConfigs {${SIGNING_CONFIG}`);
    // `replace` returns the text unchanged when nothing matches, so a template of another shape is
    // caught here.
    if (!signed.includes('signingConfig signingConfigs.release') || !signed.includes(SIGNING_CONFIG))
      throw new Error('The release build has no signing configuration to replace');
    gradle.modResults.contents = signed + CHECK;
    return gradle;
  });
