const { AndroidConfig, withGradleProperties } = require('expo/config-plugins');

/** Sets Gradle's memory for a release, which checks some 28 native projects. The template's default is not enough. */
module.exports = (config) =>
  withGradleProperties(config, (project) => {
    AndroidConfig.BuildProperties.updateAndroidBuildProperty(
      project.modResults,
      'org.gradle.jvmargs',
      '-Xmx4096m -XX:MaxMetaspaceSize=1536m',
    );
    return project;
  });
