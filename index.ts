import '@/shell/launch/setUp';
import '@/shell/launch/start';
