#include "game/level/statistics/PlayerShotsStatisticUpdater.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/level/statistics/StatisticController.h"

namespace Logic::Global {
namespace {

struct Shot {
  int id;
  bool isHitted = false;
};

class SingleUseShotToken;
std::vector<std::weak_ptr<SingleUseShotToken>> missed;  // settled at the end of the frame

class SingleUseShotToken : public IShotToken, public std::enable_shared_from_this<SingleUseShotToken> {
 public:
  explicit SingleUseShotToken(std::shared_ptr<Shot> shot) : shot(std::move(shot)) {}
  int ShotId() const override { return shot->id; }
  bool IsUsed() const override { return isUsed; }
  bool IsHitted() const override { return shot->isHitted; }

  void Hit() override {
    if (isUsed) return;
    isUsed = true;
    if (std::exchange(shot->isHitted, true)) return;
    StatisticController::Instance().amountHitWithWeapon++;
  }
  void Miss() override {
    if (isUsed || isMissed) return;
    isMissed = true;
    missed.push_back(weak_from_this());
  }
  std::shared_ptr<IShotToken> GetSingleUseToken() override { return std::make_shared<SingleUseShotToken>(shot); }
  void SettleMiss() { isUsed = true; }

 private:
  std::shared_ptr<Shot> shot;
  bool isUsed = false, isMissed = false;
};

class DummyShotTokenImpl : public IShotToken, public std::enable_shared_from_this<DummyShotTokenImpl> {
 public:
  int ShotId() const override { return -1; }
  bool IsUsed() const override { return false; }
  bool IsHitted() const override { return false; }
  void Hit() override {}
  void Miss() override {}
  std::shared_ptr<IShotToken> GetSingleUseToken() override { return shared_from_this(); }
};

void MissAndForget(Projectile::BaseProjectile& projectile) {
  if (auto token = projectile.StatisticsShotToken()) token->Miss();
  projectile.SetStatisticsShotToken(nullptr);
}

}  // namespace

std::shared_ptr<IShotToken> PlayerShotsStatisticUpdater::RegisterPlayerShot() {
  int id = ++StatisticController::Instance().numberOfShellsInLevel;
  return std::make_shared<SingleUseShotToken>(std::make_shared<Shot>(Shot{id}));
}

const std::shared_ptr<IShotToken>& PlayerShotsStatisticUpdater::DummyShotToken() {
  static const std::shared_ptr<IShotToken> token = std::make_shared<DummyShotTokenImpl>();
  return token;
}

void PlayerShotsStatisticUpdater::SheduleUnregisteringProjectile(Ref<Projectile::BaseProjectile> projectile) {
  Instance().returned.push_back(projectile);
}

void PlayerShotsStatisticUpdater::ForceUnregisterProjectile(Projectile::BaseProjectile& projectile) {
  if (instance) std::erase(instance->returned, Ref<Projectile::BaseProjectile>(projectile));
  MissAndForget(projectile);
}

bool PlayerShotsStatisticUpdater::TryRecordProjectilesHit(Projectile::BaseProjectile& first,
                                                          Projectile::BaseProjectile& second) {
  if (&first == &second || first.CahcedLaunchSide() == second.CahcedLaunchSide()) return false;
  for (Projectile::BaseProjectile* projectile : {&first, &second})
    if (auto token = projectile->StatisticsShotToken()) token->Hit();
  return true;
}

void PlayerShotsStatisticUpdater::OnLateFrame() {
  for (const Ref<Projectile::BaseProjectile>& projectile : returned)
    if (projectile) MissAndForget(*projectile);
  returned.clear();
  for (const std::weak_ptr<SingleUseShotToken>& token : missed)
    if (auto held = token.lock()) held->SettleMiss();
  missed.clear();
}

}  // namespace Logic::Global
