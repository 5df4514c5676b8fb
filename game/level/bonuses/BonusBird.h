/*
 * Declares a flying bonus whose flight and reward are separate virtual steps, so a variant can
 * replace one and inherit the other. The tank mode variant swaps only the flight, handing the
 * spawn side and its own speed to CrossMovingView. The two boss handlers change the bird's pace
 * and put it back.
 */
#pragma once
#include "game/level/bonuses/BaseBonus.h"

namespace Logic::Additional {

class PhysicsPath;

// An eagle, a crow or an owl. One hit brings gold, or a card of the secret level.
class BonusBird : public BaseBonus {
 public:
  INNER_ENUM(RewardType, Gold = 0, Card = 1, DropBomb = 2)

  RewardType reward = RewardType::Gold;
  Ref<Transform> RewardObjectContainer;
  std::vector<Ref<SceneObject>> movingPathes;  // templates of hand-made flights
  int rewardValue = 0;
  float durationFly = 7;
  FIELDS(BonusBird, BaseBonus, reward, RewardObjectContainer, movingPathes, rewardValue, durationFly)

  Event<> Disabled;

  void Initialize(int spawnedSide) override;
  // Ignores the kind it is given, so the reward field stays as it was.
  void SetRewardType(BonusRewardType) override {}
  void OnProjectileHit(Ref<Projectile::BaseProjectile> projectile) override;
  void CustomDestroy() override;
  void StopFlyBird();
  static void IncrementOwlFly();

  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  virtual void Flying(int spawnedSide);
  virtual void RecieveReward();

 private:
  void TakePath();
  void FlyOnPath();
  void Cry();
  std::string FlightSound() const;
  void SetPace(float flightScale, float wingScale);
  // Flight drops to a tenth and the wings to half. Both are scales of the normal pace, so
  // OnBossHidden restores them with 1 and 1.
  void OnBossShown(int) { SetPace(0.1f, 0.5f); }
  void OnBossHidden(int) { SetPace(1, 1); }

  bool isActive = false;
  Ref<PhysicsPath> actualMovingPath;
};

// That of tank mode.
class TankModeBonusBird : public BonusBird {
 public:
  float flyingSpeed = 14;
  FIELDS(TankModeBonusBird, BonusBird, flyingSpeed)

 protected:
  void Flying(int spawnedSide) override { CrossMovingView(spawnedSide, flyingSpeed); }
};

}  // namespace Logic::Additional
