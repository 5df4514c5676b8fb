#pragma once
#include <map>

#include "runtime/object/SceneObject.h"

class TankModeGroundTrap;
class WeaponPart;

namespace AutoPlay {

// Something in view that is worth a shot.
struct Target {
  Ref<SceneObject> object;
  Vector2 place, velocity;
  bool isUnit = false;  // and no trap or obstacle
  bool isBoss = false;
  bool isOnGround = false;
  bool isBonus = false;  // worth one shot, and no halt
};

// Watches the field of a fight, and chooses what to shoot at. It knows nothing beyond the edges of the screen.
class Lookout {
 public:
  void Look(float now);
  const std::optional<Target>& Chosen() const { return chosen; }
  // What has swallowed many shots, or can't be reached, gives way to something else.
  void NoteShot() { Tire(1); }
  void NoteOutOfReach() { Tire(3); }

  static Ref<WeaponPart> OwnWeapon();  // its body; none while there is no weapon to play with
  static bool IsShotComing();
  static std::vector<Ref<TankModeGroundTrap>> Gates();  // those that stand: the ram finds no hold on them
  static bool IsBattered();                             // his own tank, weapon or tower
  static float Health();  // the share that is left of the weakest part that he can't do without

 private:
  void Choose();
  void Follow(float seconds);
  void Tire(float shots);

  std::optional<Target> chosen;
  std::map<int, float> shotsSpent;  // by the id of an object
  float lastLook = 0, nextChoice = 0;
};

}  // namespace AutoPlay
