#pragma once

// Least form: no saved game is ever loaded from the cloud.
class LoadgameManager {
 public:
  static bool IsLoadingScreenActive() { return false; }
};
