import '@library/core/microAppSurface';

// Runs well and registers nothing.
