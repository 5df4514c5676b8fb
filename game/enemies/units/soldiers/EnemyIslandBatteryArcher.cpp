/*
 * Works a battery by a looping routine, beside which the event handlers act at any time. Volleys
 * opens the covers in turn, has each archer shoot once, waits, shuts the covers and pauses for a
 * random cooldown; its waits hold it while the helmsman is frozen or the weapon is disabled or in
 * a bubble. Archers and covers are paired by index, so both lists must keep the same order. The
 * handlers open every cover when the helmsman or his wheel is lost, and CloseCover checks for both
 * so that the loop doesn't shut them again.
 */
#include "game/enemies/units/soldiers/EnemyIslandBatteryArcher.h"

#include "game/characters/aiming/EnemyArcherDoubleArrow.h"
#include "game/combat/controller/WeaponController.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/math/Random.h"

void EnemyIslandBatteryArcher::InitializeWeapon(Ref<Logic::Global::LevelProjectileControll> projectileControl,
                                                ::WeaponController& controller) {
  // Those among its characters are the base's to set up, once it knows its side.
  EnemyCharacter::InitializeWeapon(projectileControl, controller);
  for (const Ref<DoubleArcher>& archer : archers)
    if (!archer->ParentWeapon()) archer->InitCharacter(*this);
}

void EnemyIslandBatteryArcher::SpawnWeapon() {
  for (const auto& character : characters)
    if (auto* archer = dynamic_cast<DoubleArcher*>(character.Get())) archer->SetUpgradeState(CatapultUpgrade());
  for (const Ref<HingeJoint>& cover : coversJoin) cover->motor = shutterClosing;
  EnemyCharacter::SpawnWeapon();
  for (const Ref<DoubleArcher>& archer : archers) archer->EnableShieldPart();  // it may have been lost while open
  isArcherFlip = false;
}

void EnemyIslandBatteryArcher::StartWeaponAI() {
  for (const auto& character : characters)
    if (auto* archer = dynamic_cast<DoubleArcher*>(character.Get())) archer->isStupid = WeaponIsStupid();
  // The loop before is stopped first, or a second start would leave two of them moving the same
  // covers.
  volleys.Stop();
  volleys = StartRoutine(Volleys());
}

Routine EnemyIslandBatteryArcher::Volleys() {
  co_await Seconds(0.5f);
  while (!isDestroyed) {
    co_await UntilAble();
    if (!Helmsman().IsKilled() && !Helmsman().IsEscaping() && Helmsman().object.IsActive()) {
      Helmsman().AnimatorController()->Play("SpinHelm");
      // Undoes the 0 set before the covers close, which holds the wheel's clip still between
      // volleys.
      SetHelmSpeed(1);
    }
    // Each cover is awaited before the next, so their pauses add up: three covers at up to 0.2
    // seconds take up to 0.6, besides the waits for a freeze or a bubble.
    for (size_t i = 0; i < coversJoin.size(); i++) co_await OpenCover(i);
    co_await ReleaseVolley();
    co_await Seconds(1.8f);
    co_await UntilAble();
    SetHelmSpeed(0);
    for (size_t i = 0; i < coversJoin.size(); i++) co_await CloseCover(i);
    co_await Seconds(Random::Shared().Range(MinCooldown, MaxCooldown));
  }
}

Routine EnemyIslandBatteryArcher::OpenCover(size_t i) {
  co_await BeforeCoverMoves();
  co_await UntilAble();
  if (IsCoverWhole(i)) SoundsManager::PlaySound("CatapultAiming");
  if (ArcherBehind(i)) ArcherBehind(i)->DisableShieldPart();
  coversJoin[i]->useMotor = true;
  coversJoin[i]->motor = shutterOpening;
}

Routine EnemyIslandBatteryArcher::ReleaseVolley() {
  // Each delay trades places with one drawn at random, so the values stay and only their order
  // changes: 0.1, 0.3, 0.5 may become 0.5, 0.1, 0.3.
  for (float& delay : delayShoot) std::swap(delay, delayShoot[Random::Shared().Range(0, int(delayShoot.size()))]);
  for (size_t i = 0; i < archers.size(); i++) {
    archers[i]->OverrideProjectileDamageMultiplier = overrideProjectileDamageMultiplier;
    co_await WhileInBubble();
    // The shot isn't awaited, so the archers' delays overlap instead of adding up. An archer past
    // the end of the list gets none.
    archers[i]->OneShoot(i < delayShoot.size() ? delayShoot[i] : 0);
  }
  for (const Ref<DoubleArcher>& archer : archers) archer->SetIsShooted(false);
}

Routine EnemyIslandBatteryArcher::CloseCover(size_t i) {
  co_await BeforeCoverMoves();
  // Tested after the pause, since either may be lost during it, and a cover that OpenAllCovers has
  // opened must not be shut.
  if (Helmsman().IsKilled() || steer->IsDestroyed()) co_return;
  if (Ref<DoubleArcher> archer = ArcherBehind(i); archer && IsCoverWhole(i)) {
    // The shield stays down while he is frozen or still shooting. Being killed or inactive ends
    // the wait, whatever the other two flags say.
    co_await While([archer] {
      return !archer->IsKilled() && archer->object.IsActive() && (archer->IsFrozen() || archer->isShootingProcess);
    });
    co_await WhileInBubble();
    archer->EnableShieldPart();
    SoundsManager::PlaySound("BatteryArcher");
  }
  coversJoin[i]->motor = shutterClosing;
}

Routine EnemyIslandBatteryArcher::BeforeCoverMoves() {
  co_await Seconds(Random::Shared().Range(minTimeCoverOpen, maxTimeCoverOpen));
  // A dead helmsman passes at once, so a freeze that outlasts him can't hold up the loop.
  co_await Until([this] { return Helmsman().IsKilled() || !Helmsman().IsFrozen(); });
  co_await Until([this] { return WeaponController()->IsWeaponEnabled; });
  co_await WhileInBubble();
}

Routine EnemyIslandBatteryArcher::UntilAble() {
  co_await Until([this] { return Helmsman().IsKilled() || !Helmsman().IsFrozen(); });
  co_await Until([this] { return WeaponController()->IsWeaponEnabled; });
  co_await Until([this] { return Helmsman().IsKilled() || !Helmsman().IsPlayingForcedAnim(); });
  co_await WhileInBubble();
}

Routine EnemyIslandBatteryArcher::WhileInBubble() {
  co_await While([this] { return WeaponController()->isImprisonedInBubble; });
}

void EnemyIslandBatteryArcher::PartDestroyed(bool) {
  // A helmsman already on his way isn't sent off again when further parts break. With the wheel
  // intact, he leaves only once the last cover is gone.
  if (steer->IsDestroyed() && !Helmsman().IsEscaping()) {
    Helmsman().StartCharacterEscaping();
    OpenAllCovers();
  }
  for (size_t i = 0; i < coversJoin.size(); i++)
    if (IsCoverWhole(i)) return;
  if (!Helmsman().IsKilled()) Helmsman().StartCharacterEscaping();
}

void EnemyIslandBatteryArcher::CharacterKilled(Logic::Character::CharacterBase& character) {
  EnemyCharacter::CharacterKilled(character);
  if (AreArchersKilled()) Helmsman().CatapultDestroyed(false);
  // One who has jumped off reports before he counts as killed.
  if (Helmsman().IsKilled() || &character == &Helmsman()) {
    Helmsman().SetIsFrozen(false);
    OpenAllCovers();
  }
  Helmsman().ReleaseWeaponParts();
}

void EnemyIslandBatteryArcher::OnCharacterFrozen() {
  for (const Ref<DoubleArcher>& archer : archers)
    if (archer->IsFrozen()) archer->StopShooting();
}

void EnemyIslandBatteryArcher::OnCharacterUnFrozen() {
  // A thawed helmsman leaves if he has nothing left to serve: no working wheel, or no living
  // archer.
  if (Helmsman().IsCharacterEscaping()) return;
  if (!steer->IsDestroyed() && steer->object.IsActive() && !AreArchersKilled()) return;
  Helmsman().SetIsEscaping(true);
  Helmsman().EscapingProcess();
}

void EnemyIslandBatteryArcher::WeaponDestroyed() {
  EnemyCharacter::WeaponDestroyed();
  SetHelmSpeed(1);
}

void EnemyIslandBatteryArcher::OnFrame() {
  // The exchange comes last, so the flag is set only on the first frame with the weapon disabled.
  // The archers thus turn once, until SpawnWeapon clears the flag.
  if (!WeaponController() || WeaponController()->IsWeaponEnabled || std::exchange(isArcherFlip, true)) return;
  for (const Ref<DoubleArcher>& archer : archers)
    if (!archer->IsKilled()) archer->FlipArcherAndClothe();
}

void EnemyIslandBatteryArcher::OpenAllCovers() {
  for (size_t i = 0; i < coversJoin.size(); i++) {
    coversJoin[i]->motor = shutterOpening;
    if (ArcherBehind(i)) ArcherBehind(i)->DisableShieldPart();
  }
}

void EnemyIslandBatteryArcher::SetHelmSpeed(float speed) {
  // A speed of 0 would also halt whatever he plays as he flees, so then it is left alone.
  if (!Helmsman().IsEscaping()) Helmsman().AnimatorController()->speed = speed;
}

bool EnemyIslandBatteryArcher::IsCoverWhole(size_t i) const {
  Ref<WeaponPart> cover = coversJoin[i]->Get<WeaponPart>();
  return cover && !cover->IsDestroyed();
}

bool EnemyIslandBatteryArcher::AreArchersKilled() const {
  return std::ranges::all_of(archers, [](const auto& archer) { return archer->IsKilled(); });
}

Ref<EnemyIslandBatteryArcher::DoubleArcher> EnemyIslandBatteryArcher::ArcherBehind(size_t cover) const {
  // Null for a cover beyond the last archer, which callers have to test.
  return cover < archers.size() ? archers[cover] : nullptr;
}

Logic::Character::CharacterBase& EnemyIslandBatteryArcher::Helmsman() const { return *characters.front(); }
