#pragma once

// What stands in the first or the last block of an endless stage is told so when the stage is built. One thing may be
// both, so the two operations differ by the role that they take.

class ISpawnPoint {
 public:
  struct Role {};
  virtual ~ISpawnPoint() = default;
  virtual void Initialize(Role) = 0;
};

class IFinisPoint {
 public:
  struct Role {};
  virtual ~IFinisPoint() = default;
  virtual void Initialize(Role) = 0;
};
