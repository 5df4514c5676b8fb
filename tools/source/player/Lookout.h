#pragma once
#include <map>

#include "runtime/math/Random.h"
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

// The share that is left of the weakest part of each that he can't do without.
struct Condition {
  float weapon = 1, crew = 1;
  float base = 1;  // his tower, or the tank below the weapon
  float Least() const { return std::min({weapon, crew, base}); }
  void Lower(const Condition& other);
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
  // Whether he sees one that is about to hit him; he judges each shot once.
  bool SeesShotComing(Random& chance, float watchful);
  static std::vector<Ref<TankModeGroundTrap>> Gates();  // those that stand: the ram finds no hold on them
  static bool IsBattered();                             // his own tank, weapon or tower
  static Condition Health();

 private:
  void Choose();
  void Follow(float seconds);
  void Tire(float shots);

  std::optional<Target> chosen;
  std::map<int, float> shotsSpent;  // by the id of an object
  std::map<int, bool> shotsComing;  // by the same: whether he has seen them
  float lastLook = 0, nextChoice = 0;
};

}  // namespace AutoPlay
