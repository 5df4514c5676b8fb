#include "game/combat/projectile/addons/AdditionalProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/level/LevelProjectileControll.h"
#include "game/monetisation/GameMessages.h"
#include "game/projectiles/rockets/PlayerRocketProjectile.h"

namespace Logic::Projectile {

// Brings more rockets of its kind, which follow it one by one. All weave along waves about the height 0.
class PlayerRocketClusterProjectile : public PlayerRocketProjectile {
 public:
  int amountAdditionalProjectiles = 2;
  float forceYOffset = 40;  // more lift for each that follows
  float delayBetweenShoots = 0.1f;
  float flySinFreq = 20, flySinMagnitude = 0.5f;    // of the first two; the magnitude is in hundreds of units
  float flySinFreq3 = 20, flySinMagnitude3 = 0.5f;  // of the rest
  float flyXPosOffset = 0.4f;                       // a step, for each hundred of the impulse
  FIELDS(PlayerRocketClusterProjectile, PlayerRocketProjectile, amountAdditionalProjectiles, forceYOffset,
         delayBetweenShoots, flySinFreq, flySinMagnitude, flySinFreq3, flySinMagnitude3, flyXPosOffset)

  void SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) override;
  void Shoot(Vector2 shootVelocity, bool isSpent) override;
  using BaseProjectile::ReturnToPool;
  void ReturnToPool() override;
  void ResetOtherProjectiles();

  void OnEnabled() override;
  void OnDisabled() override;
  void OnPhysicsStep() override;

 private:
  bool IsCompanion() const;
  void TakeCompanions(GameSide side, Ref<Transform> spawnPosition, float scaleFactor);
  static Routine AdditionalProjectilesShoot(std::vector<Ref<BaseProjectile>> companions,
                                            std::shared_ptr<Global::IShotToken> token, Vector2 shootVelocity,
                                            float lift, float delay);
  void ProjectileChanged() { ResetOtherProjectiles(); }
  float WaveHeight() const;

  static constexpr float wayPastGun = 10;
  Vector2 muzzle;
  std::vector<Ref<BaseProjectile>> otherProjectiles;
  float flyTime = 0, shootForce = 0, startXPos = 0;
  int indexNumber = 0;  // in the order of firing
};

bool PlayerRocketClusterProjectile::IsCompanion() const {
  return isAdditionalProjectile || Get<AdditionalProjectile>();
}

void PlayerRocketClusterProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition,
                                                              float scaleFactor) {
  if (!IsCompanion()) TakeCompanions(side, spawnPosition, scaleFactor);
  PlayerRocketProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
}

// Without them it flies alone. They are hidden until their turn, or the first would strike them.
void PlayerRocketClusterProjectile::TakeCompanions(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  otherProjectiles.assign(amountAdditionalProjectiles, nullptr);
  for (Ref<BaseProjectile>& other : otherProjectiles) {
    other = currentControl ? currentControl->GetSpecialProjectileFromPlayerPool() : nullptr;
    if (!other) return GameMessages::SendMessage("==============> Error in selecting additional harpoon", false, false);
    other->object.Add<AdditionalProjectile>();
    other->SetAsAdditional();
    other->SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
    other->object.SetActive(false);
  }
}

void PlayerRocketClusterProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  PlayerRocketProjectile::Shoot(shootVelocity, isSpent);
  flyTime = 0;
  shootForce = shootVelocity.Length() / 100;
  muzzle = transform.Position();
  startXPos = muzzle.x;
  if (IsCompanion()) return;
  indexNumber = 0;
  if (shootForce == 0) return ResetOtherProjectiles();  // dropped by a fallen weapon
  if (currentControl)
    currentControl->StartRoutine(AdditionalProjectilesShoot(std::exchange(otherProjectiles, {}), StatisticsShotToken(),
                                                            shootVelocity, forceYOffset, delayBetweenShoots));
}

// They don't need the first any more, which may burst before the last has left.
Routine PlayerRocketClusterProjectile::AdditionalProjectilesShoot(std::vector<Ref<BaseProjectile>> companions,
                                                                  std::shared_ptr<Global::IShotToken> token,
                                                                  Vector2 shootVelocity, float lift, float delay) {
  for (int i = 0; i < std::ssize(companions); i++) {
    co_await Seconds(delay);
    Ref<BaseProjectile> other = companions[i];
    if (!other || other->IsInPool()) continue;
    if (auto rocket = other->Get<PlayerRocketClusterProjectile>()) rocket->indexNumber = i + 1;
    other->SetStatisticsShotToken(token);
    other->object.SetActive(true);
    other->Shoot(shootVelocity + Vector2{0, lift * static_cast<float>(i + 1)}, false);
  }
}

float PlayerRocketClusterProjectile::WaveHeight() const {
  if (indexNumber > 1) return flySinMagnitude3 * std::sin(flyTime * flySinFreq3) * 100;
  return flySinMagnitude * std::sin(flyTime * flySinFreq) * (indexNumber == 0 ? 100.0f : -100.0f);
}

// One that has exploded, or is frozen or held, stays where it is. One that was dropped has no force to weave with.
// None dives before it is past its gun, on which the second would burst.
void PlayerRocketClusterProjectile::OnPhysicsStep() {
  PlayerRocketProjectile::OnPhysicsStep();
  if (!isLaunched || isExploded || IsFrozen() || IsStuck || shootForce == 0) return;
  float height = startXPos < muzzle.x + wayPastGun ? std::max(muzzle.y, WaveHeight()) : WaveHeight();
  body->MoveTo(Lerp(body->Position(), Vector2{startXPos, height}, 2 * Time::step * shootForce));
  startXPos += flyXPosOffset * shootForce;
  flyTime += Time::step * shootForce;
}

void PlayerRocketClusterProjectile::ResetOtherProjectiles() {
  for (Ref<BaseProjectile>& place : otherProjectiles)
    if (Ref<BaseProjectile> other = std::exchange(place, nullptr)) other->ReturnToPool();
}

// Hidden in its tube it hears of no change.
void PlayerRocketClusterProjectile::ReturnToPool() {
  ResetOtherProjectiles();
  PlayerRocketProjectile::ReturnToPool();
}

void PlayerRocketClusterProjectile::OnEnabled() {
  EventManager::projectileChanged.Add(this, &PlayerRocketClusterProjectile::ProjectileChanged);
}

void PlayerRocketClusterProjectile::OnDisabled() {
  PlayerRocketProjectile::OnDisabled();
  EventManager::projectileChanged.Remove(this, &PlayerRocketClusterProjectile::ProjectileChanged);
}

}  // namespace Logic::Projectile
