#pragma once

// Least form: nothing crosses the sky yet.
class TankModeBonusesSpawner {
 public:
  void Launch() {}
};
