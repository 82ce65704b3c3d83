// On a phone it is the navigator that lets screens rest.
import './RestingScreen.test.tsx';
