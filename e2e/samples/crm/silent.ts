import '@library/core/microAppSurface';

// Plays a bundle that runs without an error but registers no app.
