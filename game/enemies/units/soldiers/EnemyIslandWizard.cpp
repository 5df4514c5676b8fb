/*
 * Runs a wizard unit through two separate routines: one hides his characters behind a portal and
 * then shows them, the other casts shield and vortex in an endless round. SpawnWeapon clears a
 * flag, and the next frame with a controller starts the portal; StartWeaponAI starts the spells.
 * Before each step of a round the loop waits until he is able to act, so frost or a dance delays
 * it without ending it. The vortex's wave and wind are cleared together on spawning, after each
 * cast and on destruction.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/crew/EnemyCharacter.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/weather/CustomWindZone.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/math/Random.h"

// A wizard who steps out of a frost portal. By turns he casts ice over the enemy's islands, and a vortex at the player.
class EnemyIslandWizard : public Logic::Weapon::EnemyCharacter {
 public:
  float delayFirstShoot = 1;
  float delayBetweenMagic = 1;               // from the shield to the vortex
  Ref<ParticleSystem> frozenPortalParticle;  // he appears when its first particle's life is over
  Ref<ParticleSystem> applyFrozenShieldEffect;
  Ref<ParticleSystem> frozenWave;  // his clip shows it
  Ref<Logic::Additional::CustomWindZone> windZone;
  Ref<Transform> projectilePos;
  FIELDS(EnemyIslandWizard, Logic::Weapon::EnemyCharacter, delayFirstShoot, delayBetweenMagic, frozenPortalParticle,
         applyFrozenShieldEffect, frozenWave, windZone, projectilePos)

  void SpawnWeapon() override;
  void StartWeaponAI() override { StartApplyShield(); }
  void PartDestroyed(bool /*isCritical*/) override {}
  void OnHitPart(WeaponPart&, float /*hitForce*/) override {}
  void LauncherDestroyed(SceneObject&) override {}
  void OnBubbleStateChanged(bool isReleased) override;
  void WeaponDestroyed() override;

  void StartApplyShield();
  void ShowHideCharacter(bool isShown);
  void PlayCharacterAnim(const std::string& name, bool state);
  bool IsCharacterFrozen() const;  // or dancing
  void LoadProjectileFrozenVortex();
  Vector2 GetForce() const;
  void DisableFrozenVortex();

  void OnEnabled() override;
  void OnFrame() override;

 private:
  Routine Appear();
  Routine CastSpells();
  void CastShields();
  void CastVortex();
  float DrawCooldown() const;

  Ref<Logic::Projectile::BaseProjectile> projectileVortex;
  RoutineHandle spells;
  // Set as soon as the portal is started or skipped, not when he becomes visible. OnFrame reads it
  // to start Appear once for each spawn.
  bool isWizardShow = false;
};

void EnemyIslandWizard::SpawnWeapon() {
  EnemyCharacter::SpawnWeapon();
  DisableFrozenVortex();
  // Emission is switched on while the object itself is inactive, so the wave is ready to emit when
  // the object is activated.
  frozenWave->emitting = true;
  isWizardShow = false;
}

void EnemyIslandWizard::OnEnabled() {
  EnemyCharacter::OnEnabled();
  // Imprisoned in a bubble he needs no portal: with the flag already set OnFrame leaves Appear
  // alone, and OnBubbleStateChanged shows him on release.
  if (WeaponController() && WeaponController()->isImprisonedInBubble) isWizardShow = true;
}

void EnemyIslandWizard::OnFrame() {
  // The controller is tested first, so the flag stays clear until there is one. The exchange then
  // sets it and yields the old value, which lets Appear start only once.
  if (WeaponController() && !std::exchange(isWizardShow, true)) StartRoutine(Appear());
}

Routine EnemyIslandWizard::Appear() {
  frozenPortalParticle->object.SetActive(true);
  ShowHideCharacter(false);
  // Waits for the upper end of the particle's life: with a life of 1 to 2 he stays hidden for 2
  // seconds.
  co_await Seconds(frozenPortalParticle->life.to);
  frozenPortalParticle->object.SetActive(false);
  ShowHideCharacter(true);
  SoundsManager::PlaySound("EnemyWizard_Appear");
}

void EnemyIslandWizard::OnBubbleStateChanged(bool isReleased) {
  if (isReleased) ShowHideCharacter(true);
}

void EnemyIslandWizard::ShowHideCharacter(bool isShown) {
  for (const auto& character : characters) character->object.SetActive(isShown);
}

void EnemyIslandWizard::PlayCharacterAnim(const std::string& name, bool state) {
  for (const auto& character : characters) character->SetAnimatorBoolParam(name, state);
}

bool EnemyIslandWizard::IsCharacterFrozen() const {
  // One hindered character is enough to hold up the spells of the whole unit; an empty list counts
  // as free.
  return std::ranges::any_of(characters, [](const auto& man) { return man->IsFrozen() || man->IsPlayingForcedAnim(); });
}

void EnemyIslandWizard::StartApplyShield() {
  // The former loop is stopped first, so a repeated call never leaves two loops casting side by
  // side. An inactive object gets no new one.
  spells.Stop();
  if (object.IsActive()) spells = StartRoutine(CastSpells());
}

// Each pause is followed by a fresh wait for mayCast, because he may have been frozen or destroyed
// meanwhile. With the default delays and no hindrance the shields come at 1 + 0.5 = 1.5 seconds,
// the vortex at 2.5, the return to idle at 3.5, and then the drawn cooldown runs.
Routine EnemyIslandWizard::CastSpells() {
  auto mayCast = [this] { return !IsCharacterFrozen() && !isDestroyed && IsWeaponActive(); };
  co_await Seconds(delayFirstShoot);
  while (!isDestroyed) {
    co_await Until(mayCast);
    PlayCharacterAnim("IsShieldCast", true);
    co_await Seconds(0.5f);
    co_await Until(mayCast);
    CastShields();
    co_await Seconds(delayBetweenMagic);
    co_await Until(mayCast);
    CastVortex();
    co_await Seconds(1);
    co_await Until(mayCast);
    PlayCharacterAnim("IsIdle", true);
    PlayCharacterAnim("IsVortexCast", false);
    DisableFrozenVortex();
    co_await Seconds(DrawCooldown());
  }
}

void EnemyIslandWizard::CastShields() {
  for (const auto& enemy : InfoGameplayController::instance->enemys)
    if (enemy) enemy->SetFrozenShield();
  applyFrozenShieldEffect->Play();
  SoundsManager::PlaySound("EnemyWizard_SpawnShield");
  PlayCharacterAnim("IsShieldCast", false);
  PlayCharacterAnim("IsIdle", true);
}

void EnemyIslandWizard::CastVortex() {
  PlayCharacterAnim("IsIdle", false);
  PlayCharacterAnim("IsVortexCast", true);
  LoadProjectileFrozenVortex();
  // Without a projectile the casting clip still plays, but nothing is shot and no sound is heard;
  // CastSpells goes on with its round as usual.
  if (!projectileVortex) return;
  InitializeProjectile(projectileVortex);
  // The field is emptied before the shot, so he keeps no hold on a projectile that is already in
  // flight.
  std::exchange(projectileVortex, nullptr)->Shoot(GetForce(), true);
  SoundsManager::PlaySound("EnemyWizard_VortexAttack");
}

void EnemyIslandWizard::LoadProjectileFrozenVortex() {
  auto pools = LevelProjectileControl();
  // The ability decides between the special vortex projectile, asked for by weapon name, and an
  // ordinary one. Either request may leave the field null, which CastVortex checks again.
  projectileVortex = CheckAbilities(WeaponSpecialAbilities::SpecialProjectileOnly)
                         ? pools->GetSpecialProjectileFromAiPool(CatapultName(), ProjectileType::FrozenVortex)
                         : pools->GetProjectileFromAIPool();
  if (!projectileVortex) return;
  projectileVortex->SpawnProjectileAtCatapult(GameSide(), projectilePos, 0.65f);
  projectileVortex->object.SetActive(true);
}

// With nobody and nothing to aim at, straight to the left edge.
Vector2 EnemyIslandWizard::GetForce() const {
  InfoGameplayController& level = *InfoGameplayController::instance;
  Vector2 from = transform.Position(), to{level.HorizontalExtendLeft(), from.y};
  // A stupid weapon draws a random tower part. If the drawn entry is null, the aim stays at the
  // left edge and does not pass to the player's character.
  if (WeaponIsStupid() && !level.towerParts.empty()) {
    if (auto part = level.towerParts[Random::Shared().Range(0, static_cast<int>(level.towerParts.size()))])
      to = part->transform.Position();
  } else if (!level.playerCharacters.empty() && level.playerCharacters.front()) {
    to = level.playerCharacters.front()->transform.Position();
  }
  // The difference is not normalized, so a farther target gets a stronger throw: from (10, 2) to
  // (-5, 4) the force is (-15, 2).
  return to - from;
}

float EnemyIslandWizard::DrawCooldown() const {
  Ref<InitController> game = InitController::instance;
  // The factor scales the drawn time only in a simplified level: a cooldown of 4 with a factor of
  // 1.5 becomes 6 seconds.
  float eased = game && game->IsLevelSimplified() ? game->SimplifiedShootSpeedMultiplier() : 1;
  return Random::Shared().Range(MinCooldown, MaxCooldown) * eased;
}

void EnemyIslandWizard::DisableFrozenVortex() {
  frozenWave->object.SetActive(false);
  // The wind has to be zeroed along with the wave, or it would go on blowing after the vortex has
  // gone from view.
  Logic::Additional::CustomWindZone::ChangeWind(windZone->object, 0, 0);
}

void EnemyIslandWizard::WeaponDestroyed() {
  EnemyCharacter::WeaponDestroyed();
  DisableFrozenVortex();
}
