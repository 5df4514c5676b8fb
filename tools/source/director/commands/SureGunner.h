#pragma once
#include <map>

class EnemyWeaponController;

// Plays a gunner who never misses: each enemy and each gate falls once it has been in view for so long.
class SureGunner {
 public:
  explicit SureGunner(float patience) : patience(patience) {}
  void Watch(float seconds);  // since it last watched

 private:
  static void Shoot(EnemyWeaponController& enemy);

  float patience;
  std::map<int, float> secondsInView;
};
