import '@/core/launch/setUp';
import '@/core/launch/start';
