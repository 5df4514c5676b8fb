/*
 * Counts the player's shots and their hits through tokens that travel with the projectiles.
 * RegisterPlayerShot counts the shot and makes its first token; further tokens share the same
 * source, which counts the first hit and ignores the rest. Misses and returned projectiles only
 * queue up, and OnLateFrame settles them, so that a hit reported later in the same frame still
 * wins.
 */
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"

#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/statistics/StatisticController.h"
#include "game/modes/tank/TankModeLevelLogic.h"

namespace Logic::Global {
namespace {

// One for each shot, however many projectiles it has.
struct ShotTokenSource {
  explicit ShotTokenSource(int id) : id(id) {}
  void Hit() {
    // The flag is set before listeners are called, so a hit reported from within one of them is
    // not counted again.
    if (std::exchange(isHitted, true)) return;
    StatisticController::Instance().amountHitWithWeapon++;
    Hitted();
  }

  int id;
  bool isHitted = false;
  Event<> Hitted;
};

class SingleUseShotToken;
// Weak, so that waiting here does not keep a token alive; one that nobody else holds by the end of
// the frame is passed over.
std::vector<std::weak_ptr<SingleUseShotToken>> missed;  // settled at the end of the frame

class SingleUseShotToken : public IShotToken, public std::enable_shared_from_this<SingleUseShotToken> {
 public:
  explicit SingleUseShotToken(std::shared_ptr<ShotTokenSource> shot) : shot(std::move(shot)) {}
  int ShotId() const override { return shot->id; }
  bool IsUsed() const override { return isUsed; }
  bool IsHitted() const override { return shot->isHitted; }
  Event<>& Hitted() override { return shot->Hitted; }
  Event<>& Used() override { return used; }

  // Only isUsed blocks a hit. A token that has merely been marked as missed can still hit until
  // the frame ends, and MarkUsed then does nothing when the miss is settled.
  void Hit() override {
    if (isUsed) return;
    shot->Hit();
    MarkUsed();
  }
  void Miss() override {
    // Without isMissed a token that misses twice in a frame would be queued twice.
    if (isUsed || isMissed) return;
    isMissed = true;
    missed.push_back(weak_from_this());
  }
  std::shared_ptr<IShotToken> GetSingleUseToken() override { return std::make_shared<SingleUseShotToken>(shot); }
  void MarkUsed() {
    if (!std::exchange(isUsed, true)) used();
  }

 private:
  std::shared_ptr<ShotTokenSource> shot;
  bool isUsed = false, isMissed = false;
  Event<> used;
};

// Ignores hits and misses and never raises its events, so one object can serve any number of
// projectiles. Its id of -1 cannot meet a real one, as those count up from 1.
class DummyShotTokenImpl : public IShotToken, public std::enable_shared_from_this<DummyShotTokenImpl> {
 public:
  int ShotId() const override { return -1; }
  bool IsUsed() const override { return false; }
  bool IsHitted() const override { return false; }
  Event<>& Hitted() override { return never; }
  Event<>& Used() override { return never; }
  void Hit() override {}
  void Miss() override {}
  std::shared_ptr<IShotToken> GetSingleUseToken() override { return shared_from_this(); }

 private:
  Event<> never;
};

// The token is dropped as well, so that a projectile taken from its pool again does not report for
// its earlier shot.
void MissAndForget(Projectile::BaseProjectile& projectile) {
  if (auto token = projectile.StatisticsShotToken()) token->Miss();
  projectile.SetStatisticsShotToken(nullptr);
}

}  // namespace

std::shared_ptr<IShotToken> PlayerShotsStatisticUpdater::RegisterPlayerShot() {
  // Outside tank mode there is no slot to compare, and no shot counts as a non-free one.
  Ref<LevelProjectileControll> ofTank = TankModeLevelLogic::Instance ? FindAny<LevelProjectileControll>() : nullptr;
  if (ofTank && ofTank->ActiveSlotIndex() != ofTank->DefaultSlotIndex())
    StatisticController::Instance().WastedNonFreeProjectiles++;
  // The running count doubles as the id, so ids are unique only until the level's statistics are
  // reset.
  int id = ++StatisticController::Instance().numberOfShellsInLevel;
  return std::make_shared<SingleUseShotToken>(std::make_shared<ShotTokenSource>(id));
}

const std::shared_ptr<IShotToken>& PlayerShotsStatisticUpdater::DummyShotToken() {
  static const std::shared_ptr<IShotToken> token = std::make_shared<DummyShotTokenImpl>();
  return token;
}

void PlayerShotsStatisticUpdater::SheduleUnregisteringProjectile(Ref<Projectile::BaseProjectile> projectile) {
  Instance().returned.push_back(projectile);
}

void PlayerShotsStatisticUpdater::ForceUnregisterProjectile(Projectile::BaseProjectile& projectile) {
  // Taken off the queue because OnLateFrame would otherwise come back to it, and count a miss for
  // whatever token it carries by then.
  if (instance) std::erase(instance->returned, Ref<Projectile::BaseProjectile>(projectile));
  MissAndForget(projectile);
}

// Returns false and counts nothing for a projectile paired with itself, for two of the same launch
// side, and in the multiplayer scene.
bool PlayerShotsStatisticUpdater::TryRecordProjectilesHit(Projectile::BaseProjectile& first,
                                                          Projectile::BaseProjectile& second) {
  if (&first == &second || first.CahcedLaunchSide() == second.CahcedLaunchSide() ||
      IsActiveScene(SceneIndex::MultiplayerScene))
    return false;
  for (Projectile::BaseProjectile* projectile : {&first, &second})
    if (auto token = projectile->StatisticsShotToken()) token->Hit();
  return true;
}

void PlayerShotsStatisticUpdater::OnLateFrame() {
  // Returned projectiles come first because they add to the missed tokens, which the second loop
  // settles in the same frame. Each list is emptied before it is walked, so what a listener adds
  // meanwhile waits for the next frame instead of disturbing the loop.
  for (const Ref<Projectile::BaseProjectile>& projectile : std::exchange(returned, {}))
    if (projectile) MissAndForget(*projectile);
  for (const std::weak_ptr<SingleUseShotToken>& token : std::exchange(missed, {}))
    if (auto held = token.lock()) held->MarkUsed();
}

}  // namespace Logic::Global
