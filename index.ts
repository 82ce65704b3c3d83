import '@/core/launch/start';
