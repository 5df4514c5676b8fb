/*
 * Overturns the wearer's death once and lets him rise with a wave. ValidateDeath spends the shared
 * resurrection, makes the player's side invulnerable, holds the controls and sets a timer. Rise
 * then resets the stickman, starts the wave and gives the controls back. The old vulnerability
 * travels along as a CachedValues through these delayed calls and is restored last, one second
 * after the wave is due. The same code serves castle and tank; PaladinsTank tells which it is.
 */
#include "game/abilities/armour/PaladinArmourModule.h"

#include "game/abilities/armour/PaladinReviveEffect.h"
#include "game/abilities/shields/ShieldCover.h"
#include "game/abilities/skills/waves/WaveSkill.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/effects/EffectsCollection.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineHolder.h"
#include "game/data/records/clothes/ArmourSettingsBase.h"
#include "game/level/LevelLogic.h"
#include "game/level/controllers/LevelSkillManager.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/player/drive/DefaultTankMoverUserInputEvents.h"
#include "game/modes/tankworld/levels/controls/TankModeSkillControl.h"
#include "game/player/tower/TowerPart.h"

namespace {

// None in the castle.
Ref<TankModeTankFacade> PaladinsTank() {
  if (!IsActiveScene(SceneIndex::TankMode) || !TankModeLevelLogic::Instance) return nullptr;
  return TankModeLevelLogic::Instance->CurrentPlayerTank;
}

// The bottom of the tank, or the tower's position in the castle; the origin if there is no tower.
Vector3 ReviveAnchor() {
  if (Ref<TankModeTankFacade> tank = PaladinsTank()) return tank->Bounds().CenterBot();
  Ref<Transform> tower = InfoGameplayController::instance->towerPosition;
  return tower ? tower->Position() : Vector3();
}

// Whom a shield may cover is then as safe as those make him that are up by that time.
template <class Thing>
void SetInvulnerable(CachedValues& before, Ref<Thing> thing, bool Thing::*flag, Logic::Shield::Cover::Kind* cover) {
  if (!thing) return;
  // Sets the flag and remembers what it was. The thing may break before the restoring, so that
  // checks it again. Without a cover the old value comes back; with one, the shields are asked at
  // that later time, because one may have come or gone meanwhile.
  before.CacheValue(std::exchange((*thing).*flag, true), [thing, flag, cover](bool was) {
    if (thing) (*thing).*flag = cover ? Logic::Shield::Cover::IsLeft(cover, GameSide::Player1) : was;
  });
}

Ref<Logic::Global::ILevelSkillControl> SkillControlOfLevel() {
  if (IsActiveScene(SceneIndex::TankMode)) return TankModeLevelLogic::Instance->SkillControl;
  return InfoGameplayController::instance->levelLogic->skillManager;
}

void ReleasePaladinWave(Ref<ArmourSettings_Paladin> setting, Vector3 place) {
  EffectsCollection& effects = EffectsCollection::Instance();
  auto skill = Copy(effects.PaladinDemolitionWave.LoadFromResources()->Prefab())->Get<Logic::Skills::SkillBase>();
  if (setting) {
    SkillUpgradeItem strength;
    strength.upgradeTarget = SkillUpgradeTarget::Percent;
    // The setting is a fraction and the upgrade a percentage: 0.25 becomes 25.
    strength.upgradeValue = setting->explosionWaveDamagePercentage * 100;
    skill->SetupUpgradeTargets({strength});
  }
  skill->InitializeSkill(SkillControlOfLevel(), setting ? 1 : 4);
  if (auto* wave = dynamic_cast<Logic::Skills::WaveSkill*>(skill.Get()); wave && setting)
    wave->BossDamageScaler = setting->bossDamageScaler;
  skill->ActivateSkill();
  skill->transform.SetPosition(place);
  effects.PaladinDemolitionWaveEffect.LoadFromResources()->BuilderAutoReturned(3).WithPosition(place).GetOrCreate();
}

}  // namespace

PaladinArmourModule_ReviveCountHolder& PaladinArmourModule_ReviveCountHolder::Instance() {
  // Relies on OnCreated to fill in the instance while the component is added, since the next line
  // already dereferences it.
  if (!instance) SceneObject::Create("PaladinArmourModule_ReviveCountHolder").Add<Self>();
  return *instance;
}

void PaladinArmourModule::Initialize(Ref<ArmourSettings_Paladin> newSetting,
                                     Logic::Character::CharacterBase& character) {
  characterBase = character;
  setting = newSetting;
}

// ValidateDeath lowers the count before Rise resets him, so health worked out during that reset
// already gets the scaler. The count is shared, so after one paladin's rise this holds for all of
// them.
float PaladinArmourModule::HealthScaler() const {
  bool hasRisen = PaladinArmourModule_ReviveCountHolder::Instance().AvailableResurrectionCount < 1;
  return hasRisen && setting ? setting->revivedStickmanHealthScaler : 1;
}

// The loss of the weapon or the tower rules out a resurrection until the player continues the
// level. The end of the game rules it out for good, as nothing here clears gameEnded.
void PaladinArmourModule::OnStart() {
  characterBase->DeathValidation.Add(this, &Self::ValidateDeath);
  EventManager::gameEnded.Add(this, &Self::OnGameEnded);
  EventManager::PlayerWeaponDestroyed.Add(this, &Self::OnWeaponDestroyed);
  EventManager::towerDestroy.Add(this, &Self::CritDamage);
  EventManager::continueLevel.Add(this, &Self::RestoreCritDamage);
  EventManager::continueSingle.Add(this, &Self::RestoreCritDamage);
}

void PaladinArmourModule::OnDestroyed() {
  // The character may be gone before his armour; the other events are static and outlive both, so
  // they must always be unsubscribed.
  if (characterBase) characterBase->DeathValidation.Remove(this, &Self::ValidateDeath);
  EventManager::gameEnded.Remove(this, &Self::OnGameEnded);
  EventManager::PlayerWeaponDestroyed.Remove(this, &Self::OnWeaponDestroyed);
  EventManager::towerDestroy.Remove(this, &Self::CritDamage);
  EventManager::continueLevel.Remove(this, &Self::RestoreCritDamage);
  EventManager::continueSingle.Remove(this, &Self::RestoreCritDamage);
}

// Each early return leaves the verdict as it came, so the death counts.
void PaladinArmourModule::ValidateDeath(Logic::Character::CharacterBase::DeathValidationEventArgs& verdict) {
  int& resurrections = PaladinArmourModule_ReviveCountHolder::Instance().AvailableResurrectionCount;
  if (resurrections <= 0 || gameEnded || criticalEquipmentDestroyed) return;
  if (characterBase->ParentWeapon()->IsDestroyed()) return;  // a breaking catapult takes its crew along before it says so
  if (!InfoGameplayController::instance || !InfoGameplayController::instance->playerWeaponController) return;
  // Spent at once and not at the rise, so a second paladin who dies during the delay finds 0 left.
  resurrections--;
  CachedValues vulnerability = MakePlayerInvulnerable();
  HoldControls();
  verdict.isDead = false;
  // The module can vanish or the game can end during the delay, so both are checked when the timer
  // fires. Without a setting the delay is 0.
  CallAfter(setting ? setting->activationDelay : 0, Clock::Game, characterBase,
            [self = Ref<Self>(this), vulnerability] {
              if (self && !self->gameEnded) self->Rise(vulnerability);
            });
}

// Needs a level with a player's weapon controller, which ValidateDeath has checked. Tower blocks
// and crew pass a cover, because shields may protect them too; weapon parts pass none.
CachedValues PaladinArmourModule::MakePlayerInvulnerable() {
  namespace Cover = Logic::Shield::Cover;
  InfoGameplayController& level = *InfoGameplayController::instance;
  CachedValues before;
  for (const auto& block : level.playerWeaponController->GetTowerParts())
    SetInvulnerable(before, block, &Logic::Towers::TowerPart::IsInvulnerability, &Cover::ForTower);
  for (const auto& part : level.playerWeaponController->weapon->weaponParts)
    SetInvulnerable(before, part, &WeaponPart::isInvulnerability, nullptr);
  for (const auto& stickman : level.playerCharacters)
    SetInvulnerable(before, stickman, &Logic::Character::CharacterBase::IsInvulnerability, &Cover::ForCrew);
  return before;
}

void PaladinArmourModule::HoldControls() {
  if (Ref<TankModeTankFacade> tank = PaladinsTank()) {
    TankModeTankMoverController& driver = tank->Mover()->MoverController();
    // Kept in tankInput so that ReleaseControls can remove exactly this input again.
    tankInput = driver.CombineCurrentInputsToNewInput();
    driver.AddInputController(tankInput, TankModeTankMoverController::SkillUse);
    tankInput->SlowStopMoving();
  }
  // Holds for castle and tank alike; ReleaseControls must undo it, or he couldn't shoot after his
  // rise.
  characterBase->ParentWeapon()->SetEnabled(false);
}

void PaladinArmourModule::Rise(CachedValues vulnerability) {
  characterBase->ResetCharacter();
  characterBase->ResetToSpawnState();
  // The lambda owns a copy of the old flags, so they outlast this call until the completion runs.
  StartDemolitionWave([vulnerability]() mutable { vulnerability.Restore(); });
  ReleaseControls();
}

void PaladinArmourModule::ReleaseControls() {
  // The exchange empties tankInput, so the same input is never removed twice.
  if (Ref<TankModeTankFacade> tank = PaladinsTank(); tank && tankInput)
    tank->Mover()->MoverController().RemoveInputController(std::exchange(tankInput, nullptr));
  characterBase->ParentWeapon()->SetEnabled(true);
}

// With a waveTriggerDelay of 0.5 the wave comes after 0.5 seconds and the completion after 1.5, so
// the player's side is still invulnerable while the wave starts.
void PaladinArmourModule::StartDemolitionWave(std::function<void()> completion) const {
  EffectsCollection& effects = EffectsCollection::Instance();
  Ref<EffectData> light = (PaladinsTank() ? effects.PaladinReviveTankMode : effects.PaladinRevive).LoadFromResources();
  auto effect = light->Builder().WithPosition(ReviveAnchor()).GetOrCreate()->Get<PaladinReviveEffect>();
  ObjectPools::ReturnDelayed(Ref<SceneObject>(effect->object), effect->Duration());
  // Passes the function, not its result, so the effect can ask anew where a moving tank is.
  effect->FollowTarget = ReviveAnchor;
  SoundsManager::PlaySound("booster-fx-revive");

  CallAfter(effect->waveTriggerDelay, Clock::Game, effect, [effect, setting = setting, completion] {
    // Set before the check below, so the completion comes even if the player's weapon is gone and
    // no wave is released. It hangs on the scene's holder, as the effect goes back to its pool
    // after its own duration.
    CallAfter(1, Clock::Game, CoroutineHolder::OneScene(), completion);
    if (InfoGameplayController::instance->playerWeaponController) ReleasePaladinWave(setting, effect->WavePosition());
  });
}
