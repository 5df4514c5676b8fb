#pragma once
#include <map>

class EnemyWeaponController;

// Plays a gunner who never misses: each enemy and each gate falls once it has been in view for so long.
class SureGunner {
 public:
  SureGunner(float patience, bool isUnhurt) : patience(patience), isUnhurt(isUnhurt) {}
  void Watch(float seconds);   // since it last watched
  static void HardenPlayer();  // who comes anew after a fall is soft again

 private:
  static void Shoot(EnemyWeaponController& enemy);

  float patience;
  bool isUnhurt;
  std::map<int, float> secondsInView;
};
