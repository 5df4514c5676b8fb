#pragma once
#include "game/player/launchers/IPlayerWeapon.h"

class Body;
class Camera;
class TutorialAimTarget;
namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::Weapon {

// What the three families of the player's weapons share, whichever unit they are built on: the finger that aims, the
// dots that show the flight, and the steps of loading and firing.
template <class Unit>
class PlayerLauncher : public Unit, public IPlayerWeapon {
 public:
  std::vector<Ref<Transform>> shieldPositions;  // for a shield around it, and for one before it
  Ref<Transform> aimHolder;                     // of the dots
  float shotHarm = 1;                           // a factor for whatever it fires

  Ref<Transform> GetShieldSpawnPosition(ShieldType type) override;
  void EnableAimForTutorial() override;
  void DisableAimForTutorial() override;
  void GenerateAim() override;

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  static constexpr int noFinger = -1;
  enum class Gesture { None, Began, Dragging, Released };
  using Shot = Projectile::BaseProjectile;

  virtual void ProjectileChanged() = 0;
  virtual Vector2 GetScreenTouchPosition(Vector2 screenPos);
  virtual bool MayBeginAim(Vector2 /*screenPos*/) const { return true; }

  // Set-up and the end
  void PrepareControl();
  void EndControl();
  void ResetControlFinger();
  void GameEnded(bool isWin);

  // The finger
  bool CanBeControlled() const;
  bool IsInputBlocked(const SceneObject& launcher);
  bool HasFingerLeft() const;
  Gesture FollowFinger();
  Gesture FollowMouse();

  // The dots. They stand so many eighths of a physics step apart.
  bool IsAimShown() const;
  bool CanPreview(Ref<Shot> loaded) const;
  static std::vector<Vector2> Flight(const Body& body, Vector2 start, Vector2 shootVector, int steps, int spacing,
                                     float weightlessAfter = INFINITY);
  void ShowDot(int aimStep, Vector2 shootVector, Vector2 aimPos);
  void ShowPlainDots(const std::vector<Vector2>& places);  // whatever a tutorial thinks of the aim
  virtual void ClearAim();

  // Projectiles
  Ref<Shot> Seat(Ref<Shot> projectile, Ref<Transform> place);
  void ForgetIfBroken(Ref<Shot>& loaded);
  bool MayReload() const;
  void Drop(Ref<Shot>& loaded);
  void PoseCrew(float animationTime);
  void TellCrewOfShot();

  int controlFinger = noFinger, controlPress = 0;
  Vector2 swipeStartPosition, swipeEndPosition;
  float aimingDistance = 0;
  std::vector<Ref<SceneObject>> catapultAim;
  Ref<Camera> cam;
  Ref<TutorialAimTarget> tutorialAimTarget;
  bool aimForTutorial = false;

 private:
  static constexpr int dotCount = 9;
  float lastBroken = -INFINITY;
  bool IsHeldUp(const SceneObject& launcher) const;
  void ShowPlainDot(int aimStep, Vector2 aimPos);
  bool TakeNearestFinger();
  void BeginSwipe(Vector2 screenPos);
};

}  // namespace Logic::Weapon
