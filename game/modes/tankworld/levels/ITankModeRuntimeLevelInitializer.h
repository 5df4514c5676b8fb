#pragma once

class TankModeRuntimeLevel;

// What endless stages and the test level do to a level between its ground and its enemies.
class ITankModeRuntimeLevelInitializer {
 public:
  virtual ~ITankModeRuntimeLevelInitializer() = default;
  virtual void Initialize(TankModeRuntimeLevel& level) = 0;
  virtual void Dispose() = 0;
};
