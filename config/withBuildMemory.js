const { AndroidConfig, withGradleProperties } = require('expo/config-plugins');

/** Gives Gradle the memory that a release takes, which checks some 28 native projects. The template's is not enough. */
module.exports = (config) =>
  withGradleProperties(config, (project) => {
    AndroidConfig.BuildProperties.updateAndroidBuildProperty(
      project.modResults,
      'org.gradle.jvmargs',
      '-Xmx4096m -XX:MaxMetaspaceSize=1536m',
    );
    return project;
  });
