#pragma once
#include "game/combat/dot/IDotCompatible.h"
#include "game/data/records/level/LevelBonuses.h"
#include "runtime/object/SceneObject.h"
#include "runtime/time/Tween.h"

#include <deque>
class Electriciable;
namespace Logic::Projectile {
class BaseProjectile;
}

namespace Logic::Additional {

// Flies over the level and gives a reward to whoever shoots it. A win waits until it has left the screen.
class BaseBonus : public Component, public IElectriciableProvider {
  FIELDS(BaseBonus, Component)

 public:
  using Plan = std::deque<std::pair<float, BonusSettings>>;  // each with the share of kills at which it comes

  BonusType type = BonusType::Eagle;

  static std::optional<Plan> GetQueueOfBonuses(const BonusSpawnSettings& birdSettings);
  // The template of each kind, in the order of BonusType. What they will show is prepared beside the game.
  static std::vector<Ref<SceneObject>> LoadTemplates(const std::string& folder);

  IElectriciable& Implementation() override;
  virtual void Initialize(int spawnedSide) = 0;  // 0 at the screen's left edge, 1 at its right
  virtual void SetRewardType(BonusRewardType rewardType) = 0;
  virtual void OnProjectileHit(Ref<Projectile::BaseProjectile> projectile) = 0;  // none: electricity
  virtual void CustomDestroy() = 0;
  virtual void Prepare() const {}

  void OnEnabled() override;
  void OnDisabled() override;
  void OnUnseen() override { LeaveScreen(); }

 protected:
  // 1 when its way leads to the world's right, else -1.
  static float DirectionFrom(int spawnedSide);
  static float EdgeTowards(float direction);
  static bool IsPlayersHit(Ref<Projectile::BaseProjectile> projectile);
  Vector3 PointAhead(float direction, std::pair<int, int> along, std::pair<int, int> above) const;
  void Mirror();
  void FlyAlong(PathShape shape, std::vector<Vector3> points, float seconds);
  // In tank mode the view moves, so it plans anew until it is past the edge.
  void CrossMovingView(int side, float speed);

  Tween flight;

 private:
  void LeaveScreen();

  static inline std::vector<Ref<BaseBonus>> onScreen;
  std::shared_ptr<Electriciable> electriciable;
};

}  // namespace Logic::Additional
