import '@/app/launch/setUp';
import '@/app/launch/start';
