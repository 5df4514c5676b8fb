/*
 * Runs an enemy made of parts, a crew and weapon modules from its setup through repeated spawns to
 * its loss. InitializeWeapon collects the crew and modules that later calls walk, so it comes
 * first; SpawnWeapon then resets them for each life. OnFrame starts the modules once the unit is
 * in view and ends the unit when they are gone. A critical part, the last crew death or the loss
 * of the modules can each lead to WeaponDestroyed, where isDestroyed keeps the teardown to one run
 * per life.
 */
#include "game/enemies/framework/SimpleWeaponGeneric.h"

#include "game/characters/CharacterBase.h"
#include "game/combat/controller/WeaponController.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/enemies/framework/ground/UnitGroundMoving.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "game/level/LevelLogic.h"

namespace Logic::Weapon {

// Null entries are passed over, and an empty list makes the call a no-op, so setters may run
// before the modules are collected.
template <class Call>
void SimpleWeaponGeneric::EachModule(Call call) {
  for (const auto& module : listOfWeapons)
    if (module) call(*module);
}

void SimpleWeaponGeneric::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                           ::WeaponController& controller) {
  if (weaponCharacters.empty()) weaponCharacters = GetAllBelow<Character::CharacterBase>();
  WeaponGeneric::InitializeWeapon(projectileControl, controller);
  damageMultipliers.Clear();
  // Unlike the crew, the modules are searched for afresh at each initialization. The initialized
  // event goes out last, so its listeners find crew, modules and mover already set up.
  listOfWeapons = GetAllBelow<UniversalWeaponBase>();
  for (const auto& character : weaponCharacters) character->InitCharacter(*this);
  EachModule([&](auto& module) { module.InitiazileWeapon(projectileControl, this); });
  InitializeMover();
  initialized();
}

// Where several units share an object, the mover belongs to the one that drives.
void SimpleWeaponGeneric::InitializeMover() {
  Ref<UnitGroundMoving> mover = Get<UnitGroundMoving>();
  // A unit that drives passes at once; another passes only if no ground unit shares the object.
  // With a flying and a driving form side by side, only the driving one initializes the mover.
  if (mover && (dynamic_cast<IGroundWeapon*>(this) || !Get<IGroundWeapon>())) mover->Initialize();
}

// Crew and modules are reset before the base call, so listeners of BaseSpawning meet them already
// reset. The base call is also what clears isDestroyed, so during these resets a reused unit still
// counts as destroyed.
void SimpleWeaponGeneric::SpawnWeapon() {
  isShowed = false;
  isGameEnded = false;  // it may have lain in its pool at the continue
  for (const auto& character : weaponCharacters) character->ResetCharacter();
  EachModule([](auto& module) { module.Reset(); });
  currentWeaponCharacters = static_cast<int>(weaponCharacters.size());
  WeaponGeneric::SpawnWeapon();
  if (HasBossMusic()) SoundsManager::BackgroundMusicStack.PlayBossEncounterMusic(1);
}

bool SimpleWeaponGeneric::HasBossMusic() const {
  return CheckAbilities(WeaponSpecialAbilities::IsBoss) && !IsActiveScene(SceneIndex::SingleScene);
}

void SimpleWeaponGeneric::SetCatapultName(const std::string& name) {
  catapultName = name;
  // Only modules already in the list get the name; the field keeps it for CatapultName either way.
  EachModule([&](auto& module) { module.weaponName = name; });
}

void SimpleWeaponGeneric::SetCatapultUpgrade(int level) {
  catapultUpgrade = level;
  EachModule([&](auto& module) { module.SetWeaponUpgrage(level); });
}

void SimpleWeaponGeneric::OnEnabled() {
  WeaponGeneric::OnEnabled();
  EventManager::gameEnded.Add(this, &SimpleWeaponGeneric::GameEnded);
  EventManager::continueLevel.Add(this, &SimpleWeaponGeneric::GameContinued);
}

void SimpleWeaponGeneric::OnDisabled() {
  WeaponGeneric::OnDisabled();
  EventManager::gameEnded.Remove(this, &SimpleWeaponGeneric::GameEnded);
  EventManager::continueLevel.Remove(this, &SimpleWeaponGeneric::GameContinued);
}

void SimpleWeaponGeneric::OnFrame() {
  // isShowed latches, so the start happens once per life even if the unit leaves the view again.
  // It is set also when shooting on sight is off.
  if (!isShowed && CheckShowed()) {
    if (isStartShootingWhenVisible) {
      OnEnemyFirstShow();
      StartShooting();
    }
    isShowed = true;
  }
  // The test for an empty list matters: all_of is true for no elements, so a unit that never had
  // modules would otherwise be lost on its first frame.
  bool isDisarmed = !listOfWeapons.empty() && CheckAllWeaponsDestroyed();
  if (isDestroyed || !isDestroyAfterWeaponsDestroyed || !isDisarmed || FightsOnDisarmed()) return;
  CheckAbilities(WeaponSpecialAbilities::IsBoss) ? BreakHeart() : WeaponDestroyed();  // a boss must not vanish whole
}

bool SimpleWeaponGeneric::CheckShowed() const {
  // A destroyed check part can't give a position any more, so a living unit simply counts as
  // shown.
  if (partForCheckWeaponCanGetDamage && partForCheckWeaponCanGetDamage->IsDestroyed()) return !isDestroyed;
  Ref<Component> first = partForCheckWeaponCanGetDamage;
  if (!first && !weaponCharacters.empty()) first = weaponCharacters.front();
  if (!first) return false;
  InfoGameplayController& view = *InfoGameplayController::instance;
  float x = first->transform.Position().x;
  // Only the edge on the unit's own side is tested. With the right edge at 10, an unmirrored unit
  // at 10 is not yet shown and at 9.9 it is; one beyond the left edge still counts.
  return IsMirrored() ? x > view.HorizontalExtendLeft() : x < view.HorizontalExtendRight();
}

bool SimpleWeaponGeneric::IsMirrored() const { return transform.WorldScale().x < 0; }

void SimpleWeaponGeneric::OnEnemyFirstShow() {
  if (CheckAbilities(WeaponSpecialAbilities::IsBoss))
    EventManager::bossHideffect(Global::LevelLogic::GetBossByController(*WeaponController()));
}

void SimpleWeaponGeneric::StartShooting() {
  EachModule([](auto& module) { module.StartWeaponShooting(module.isFastShoot); });
}

static void HaltModule(UniversalWeaponBase& module) {
  module.StopWeaponShooting();
  module.StopWeaponRoutines();
}

void SimpleWeaponGeneric::StopShooting() { EachModule(HaltModule); }

// Matches universalWeaponName, which is not the weaponName that SetCatapultName writes; every
// module with that name is halted.
void SimpleWeaponGeneric::StopShooting(const std::string& weaponName) {
  EachModule([&](auto& module) {
    if (module.universalWeaponName == weaponName) HaltModule(module);
  });
}

void SimpleWeaponGeneric::SetAllWeaponSuperAccuracy() {
  EachModule([](auto& module) { module.SetSuperAccuracy(); });
}

bool SimpleWeaponGeneric::CheckAllWeaponsDestroyed() const {
  // Modules marked isIgnoreCheckDestroy count as gone, so an intact one does not keep a disarmed
  // unit alive.
  return std::ranges::all_of(listOfWeapons,
                             [](const auto& module) { return module->IsDestroyed() || module->isIgnoreCheckDestroy; });
}

Ref<WeaponGeneric> SimpleWeaponGeneric::GetWeaponGeneric() { return *WeaponController()->weapon; }

ExtraValuesCollection* SimpleWeaponGeneric::InternalDamageMultipliers() {
  // Damage factors may be asked for before InitializeWeapon, when there is no controller yet; the
  // modules are then collected here.
  if (listOfWeapons.empty() && !WeaponController()) listOfWeapons = GetAllBelow<UniversalWeaponBase>();
  bool hasAny = std::ranges::any_of(
      listOfWeapons, [](const auto& module) { return dynamic_cast<IHasDamageMultipliers*>(module.Get()) != nullptr; });
  return hasAny ? &damageMultipliers : nullptr;
}

void SimpleWeaponGeneric::PartDestroyed(bool isCritical) {
  if (isDestroyed) return;
  // After a critical part the modules are first stopped and told of the unit's loss, and only then
  // of the part's.
  if (isCritical) WeaponDestroyed();
  EachModule([](auto& module) { module.OnPartDestroyed(); });
}

void SimpleWeaponGeneric::LauncherDestroyed(SceneObject&) {
  for (const auto& character : weaponCharacters) character->CatapultDestroyed(true);
}

void SimpleWeaponGeneric::OnPartFrozen(WeaponPart& part) {
  WeaponGeneric::OnPartFrozen(part);
  EachModule([&](auto& module) { module.OnPartFrozen(part); });
}

void SimpleWeaponGeneric::OnPartUnFrozen(WeaponPart& part) {
  WeaponGeneric::OnPartUnFrozen(part);
  EachModule([&](auto& module) { module.OnPartUnFrozen(part); });
}

void SimpleWeaponGeneric::SetInvulnerabilityToParts(bool status, const std::vector<Ref<SceneObject>>& expectParts) {
  // Parts on the expected objects keep whatever state they have; they are not set to the opposite.
  // With no list given, the status goes to all parts.
  for (const Ref<WeaponPart>& part : weaponParts)
    if (std::ranges::count(expectParts, Ref<SceneObject>(part->object)) == 0) part->isInvulnerability = status;
}

void SimpleWeaponGeneric::OnCharacterBeganDansing(Character::CharacterBase& character) {
  EachModule([&](auto& module) { module.OnCharacterBeganDansing(character); });
}

void SimpleWeaponGeneric::OnCharacterFinishedDansing(Character::CharacterBase& character) {
  EachModule([&](auto& module) { module.OnCharacterFinishedDansing(character); });
}

void SimpleWeaponGeneric::CharacterKilled(Character::CharacterBase& character) {
  // The count guards against a death reported after the crew is used up. With a crew of two, the
  // first death leaves 1 and the second reaches 0, which ends the unit unless it survives its
  // crew; a third report is ignored.
  if (isDestroyed || currentWeaponCharacters < 1) return;
  if (--currentWeaponCharacters == 0 && !SurvivesItsCrew()) WeaponDestroyed();
  character.ReleaseWeaponParts();
  EachModule([](auto& module) { module.CharacterKilled(); });
}

// A bubble carries what is left of it away.
bool SimpleWeaponGeneric::SurvivesItsCrew() const {
  // With this flag off, the crew's death alone never ends the unit, whether or not a bubble holds
  // it.
  if (!isDestroyAfterCharacterDead) return true;
  return WeaponController()->isImprisonedInBubble &&
         std::ranges::any_of(weaponParts, [](const auto& part) { return part && !part->IsDestroyed(); });
}

void SimpleWeaponGeneric::WeaponDestroyed() {
  if (isDestroyed) return;
  // Set before anything else is called, so a part, module or character that reports back during
  // the teardown returns at the guard above.
  isDestroyed = true;
  WeaponGeneric::WeaponDestroyed();
  // Two passes, so that all modules have been told to stop before the first one handles the loss.
  EachModule([](auto& module) { module.StopWeaponShooting(); });
  EachModule([](auto& module) { module.WeaponDestroyed(); });
  for (const auto& character : weaponCharacters) character->CatapultDestroyed(WeaponController()->CheckGroundWeapon());
  lost();
}

void SimpleWeaponGeneric::BreakHeart() {
  // Takes the first critical part in list order, and ends the unit directly if it has none.
  auto heart = std::ranges::find_if(weaponParts, [](const auto& part) { return part && part->isCriticalPart; });
  heart != weaponParts.end() ? (*heart)->PartDestroyed(false) : WeaponDestroyed();
}

void SimpleWeaponGeneric::DestroyEntity() {
  // Detached first, so the teardown no longer depends on the parent, which may be going away
  // itself.
  transform.SetParent(nullptr);
  WeaponDestroyed();
}

// Modules stop shooting but their routines are left running, unlike in StopShooting. Boss music is
// stopped here only on a defeat, after 0.2 seconds of real time.
void SimpleWeaponGeneric::GameEnded(bool isWin) {
  isGameEnded = true;
  EachModule([](auto& module) { module.StopWeaponShooting(); });
  if (!isWin && HasBossMusic())
    CallAfter(0.2f, Clock::Real, [] { SoundsManager::BackgroundMusicStack.StopBossEncounterMusic(); });
}

}  // namespace Logic::Weapon
