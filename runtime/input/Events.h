#pragma once

// Passes on what the system tells the window: fingers, mouse and keys to Input, pause and focus to the components.
class Events {
 public:
  // Does nothing as long as there is no window.
  static void Pump();
  static inline bool quitWanted = false;  // the player closed the window
};
