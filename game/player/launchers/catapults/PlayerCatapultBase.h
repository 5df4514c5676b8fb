#pragma once
#include "game/core/sound/SoundName.h"
#include "game/enemies/framework/CatapultBase.h"
#include "game/player/launchers/PlayerLauncher.h"

namespace Logic::Weapon::Catapult {

// The player's catapult: a finger draws its one spoon, the farther the stronger, and letting go throws.
// A kind says how the spoon lies at the present aimingDistance, and with what impulse it throws.
class PlayerCatapultBase : public PlayerLauncher<CatapultBase> {
 public:
  SoundName soundNameSpoonAiming = "CatapultAiming";
  FIELDS(PlayerCatapultBase, PlayerLauncher, soundNameSpoonAiming, shieldPositions, aimHolder, shotHarm)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void PartDestroyed(bool isCritical) override;
  void OnHitPart(WeaponPart&, float /*hitForce*/) override {}
  void LauncherDestroyed(SceneObject& arm) override;
  void CharacterKilled(Character::CharacterBase& character) override;
  void Shoot(int spoonIndex) override;  // what follows the throw itself
  void FreeLoadedCatapult() override;

 protected:
  virtual void SetSpoonRotation() = 0;
  virtual void Aiming() = 0;
  virtual void Aiming(Vector2 shootVector);
  virtual void LoadProjectileToCatapult(int spoonIndex);
  void ProjectileChanged() override;
  virtual void EditorControll();  // by the mouse
  virtual void LaunchSpoon();
  virtual void AndroidControl();

  void DisableSpoonSpring();
  void EnableSpoonSpring();
  void SetCharacterAnimationTime() { PoseCrew(aimingDistance); }

  float DrawnAngle() const;  // between the limits of the spoon's hinge
  // Empties the place, and gives what has left it.
  static Ref<Shot> Throw(Ref<Shot>& loaded, Vector2 impulse, const std::shared_ptr<Global::IShotToken>& token,
                         bool isSpent = true);
  void ThrowAndAnnounce(Vector2 impulse, const std::shared_ptr<Global::IShotToken>& token, const std::string& sound);
  static void HideTrailOfSteel(Ref<Shot> loaded);

  bool borrowAllowed = false;

 private:
  void Obey(Gesture gesture);
  void DrawSpoon();
  void DampSpoon(float drag);
};

}  // namespace Logic::Weapon::Catapult
