#pragma once
#include "game/tutorials/scenarios/TutorialScenarioBase.h"

class Body;
class DefaultTankMoverUserInputEvents;
class IPlayerWeapon;
class SpriteRenderer;
class TankModeTankFacade;
class TutorialAimTarget;

namespace GameTutorial::Scenarios::TankModeTutorials {

// The first minute in the tank: shows the pedals, brings the tank before its first enemy, and shows how to hit him.
class TankModePlayModeScenario : public TutorialScenarioBase {
 public:
  Vector3 offset{-2, 2, 0};  // of the shown shot's start, from the tank's weapon
  FIELDS(TankModePlayModeScenario, TutorialScenarioBase, offset)

  std::string TutorialName() const override { return "TankMode_PlayMode"; }
  Tree::TutorialTree GetTutorialTree() override;
  void OnTutorialEnded() override;

  // How far a catapult must be drawn to hit the point, at most 12; -1 when it can't.
  float CalculateAimingAngleToHit(Vector3 point, Vector3 launch) const;

 private:
  static void LockPedals(bool locked);

  Routine TeachAiming();
  bool FindTankAndTarget();
  bool IsAllThere() const { return tank && anchor && aimTarget && targetPart; }
  float WayToTarget() const { return targetPart->Position().x - anchor->Position().x; }
  void TakeTheWheel();
  void FreezeWeapon(bool frozen);
  void ShowGoodShot();
  void FollowTarget();
  void GiveUp(bool isWin);
  void LetGo();

  Vector3 CalculatePreferableTrajectory(Vector3 launch, Vector3 hitPoint) const;
  bool CheckVector(Vector2 vector) const;
  bool ComesDownOnTarget(Vector2 speed) const;
  void GenerateAim();
  void AimingTutorial(Vector2 shot, Vector2 launch);

  Ref<TutorialAimTarget> aimTarget;
  std::vector<Ref<SpriteRenderer>> catapultAim;
  Ref<Transform> aimHolder;
  Vector2 shootVector;
  Ref<Transform> targetPart;

  // What the lesson holds while it runs
  Ref<TankModeTankFacade> tank;
  Ref<Transform> anchor;
  Ref<IPlayerWeapon> playerWeapon;
  Ref<Body> weaponBody;
  std::shared_ptr<DefaultTankMoverUserInputEvents> instructor;
  bool isWeaponFrozen = false, hasEnabledAim = false;
};

}  // namespace GameTutorial::Scenarios::TankModeTutorials
