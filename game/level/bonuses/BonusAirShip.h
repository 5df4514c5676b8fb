/*
 * Declares the airship with its tunable values and the private state of one flight. Initialize,
 * hits and rewards are common to both ships, and the tank mode ship replaces just StartFlight, the
 * step that sets the route.
 */
#pragma once
#include "game/level/bonuses/BaseBonus.h"

class Sprite;
class SpriteRenderer;

namespace Logic::Additional {

// A barrel under three balloons. The third hit brings it down, and with it gold, a repair, shots or protection.
class BonusAirShip : public BaseBonus {
 public:
  using RewardType = BonusRewardType;

  RewardType reward = RewardType::Gold;
  // There are pictures and effects for three hits. With a higher value the extra hits pop nothing;
  // with a lower one balloons are left when the ship falls.
  int amountHitsToReward = 3;
  // Time for the whole route, so a longer one is flown faster. The tank mode ship goes by
  // flyingSpeed instead.
  float movementDuration = 5;
  int amountGoldReward = 500;
  int amountPercentForHealTower = 20, amountPercentForHealTowerDestroyedPart = 50, amountPercentForHealPlayer = 50;
  float playerProtectionDamageMultiplier = 0.5f;
  float playerProtectionTime = 25;
  int countBonusProjectiles = 10;
  std::string rewardAtlasPath = "Sprites/Bonuses/AirShip/airship_bonuses";  // four icons, then 1, 2 and 3 balloons
  Ref<SpriteRenderer> sprRewardIcon, sprBalloons;
  Ref<SceneObject> darkModeLight;
  // Needs at least three entries, used from index 2 down to 0.
  std::vector<Ref<SceneObject>> baloonEffects;
  FIELDS(BonusAirShip, BaseBonus, reward, amountHitsToReward, movementDuration, amountGoldReward,
         amountPercentForHealTower, amountPercentForHealTowerDestroyedPart, amountPercentForHealPlayer,
         playerProtectionDamageMultiplier, playerProtectionTime, countBonusProjectiles, rewardAtlasPath, sprRewardIcon,
         sprBalloons, darkModeLight, baloonEffects)

  void Initialize(int spawnedSide) override;
  void SetRewardType(BonusRewardType rewardType) override { reward = rewardType; }
  void OnProjectileHit(Ref<Projectile::BaseProjectile> projectile) override;
  void CustomDestroy() override;
  // LoadTemplates calls this on the template; the sprites are fetched and the list is dropped, so
  // no state changes.
  void Prepare() const override { Cargo(); }
  bool IsDestroyed() const { return isDestroyed; }

  void OnTriggerEnter(Collider& other) override;

 protected:
  virtual void StartFlight(int spawnedSide);

 private:
  std::vector<Ref<Sprite>> Cargo() const;
  bool ShowCargo();
  void TintNightLight();
  void PopBalloon();
  void GiveReward();
  void GiveGold();
  void Heal();
  void GiveProjectiles();
  void Protect();

  int amountHits = 0;
  bool isDestroyed = false;
  // Object ids of the projectiles already counted.
  std::vector<int> hittedProjectiles;
  // Index 0 shows one balloon, index 2 all three; empty until ShowCargo succeeds.
  std::vector<Ref<Sprite>> balloons;
};

// That of tank mode.
class TankModeAirShip : public BonusAirShip {
 public:
  float flyingSpeed = 10;
  FIELDS(TankModeAirShip, BonusAirShip, flyingSpeed)

 protected:
  void StartFlight(int spawnedSide) override { CrossMovingView(spawnedSide, flyingSpeed); }
};

}  // namespace Logic::Additional
