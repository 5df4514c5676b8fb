#pragma once

// Least form: it redraws nothing yet.
class TankModeLandscapeMaskRestorer {
 public:
  void Initialize() {}
  void Dispose() {}
};
