/*
 * Carries a stickman from life to life: InitCharacter records once where he stands, how he is
 * animated and how much health he has, and ResetCharacter brings him back to that. A reset keeps a
 * fixed order: the flags of the last life are cleared, clothes settle his health, his parts are
 * restored, and only then is he put back under his weapon and switched on. While enabled he
 * listens for shields, and a living enemy also stands in the level's list until he is disabled,
 * killed or erased from it. The rest answers small questions about his weapon, parts and animator.
 */
#include "game/characters/CharacterBase.h"

#include "game/abilities/armour/PaladinArmourModule.h"
#include "game/abilities/shields/ShieldCover.h"
#include "game/characters/CharacterPart.h"
#include "game/characters/CharacterRessettablePart.h"
#include "game/characters/clothes/CharacterClothes.h"
#include "game/characters/looks/CharacterHat.h"
#include "game/characters/looks/CharacterLinker.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/dot/Electriciable.h"
#include "game/combat/part/dependency/PartFrozenDependency.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/inventory/AnimationManager.h"
#include "game/enemies/framework/IEnemyWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/props/ObjectDisabler.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/joints/FixedJoint.h"

namespace Logic::Character {

// The reset comes last because it relies on the parts, the starting place, the controller and the
// default health gathered before it.
void CharacterBase::InitCharacter(Weapon::WeaponGeneric& weapon) {
  armourLogic = CharacterArmourLogic(this);
  // An empty partList fills both lists from below; if content has named partList, ressetableParts
  // is left as content set it.
  if (partList.empty()) LoadAllPArts();
  for (const Ref<CharacterPart>& part : partList) part->InitPart(*this);
  for (const Ref<CharacterRessettablePart>& piece : ressetableParts) piece->InitResetPart(this);
  relatedDisabler = View::ObjectDisabler::Of(object);
  if (!characterLinker) characterLinker = Get<CharacterLinker>();
  if (characterLinker) characterLinker->StickmanInitialized();
  hat = GetBelow<CharacterHat>(Inactive::Include);
  if (hat) characterHat = hat->GetAbove<CharacterPart>();
  frozenDependency = Get<PartFrozenDependency>();

  parentWeapon = weapon;
  initialParent = transform.Parent();
  initialPosition = transform.LocalPosition();
  initialRotation = transform.LocalAngles();
  initialScale = transform.LocalScale();
  gameSide = weapon.GameSide();

  animatorController = Get<Animator>();
  // This is also the tolerance of EaseTowardsAim: a multiplier of 1 gives 0.01, and a smaller gap
  // counts as none.
  animationSpeed = animationSpeedMultiplier * 0.01f;
  UpdateOldAnimatorController();
  OldAnimatorState = Animator::Hash(animatorController->State());
  initialShieldParts = shieldParts;
  // Must be taken before the reset, which overwrites stickmanMaxHP with a value that includes his
  // clothes.
  defaultMaxHP = stickmanMaxHP;
  ResetCharacter();
}

void CharacterBase::LoadAllPArts() {
  partList = GetAllBelow<CharacterPart>(Inactive::Include);
  ressetableParts = GetAllBelow<CharacterRessettablePart>(Inactive::Include);
}

void CharacterBase::UpdateOldAnimatorController() { oldAnimController = animatorController->controller; }

void CharacterBase::ResetCharacter() {
  animatorController->Set("space_pressed", false);
  animatorController->Set("Escape", false);
  // A forced animation can have put another controller here, and GoLimp switches the animator off
  // at his death, so both are restored.
  animatorController->controller = oldAnimController;
  animatorController->SetEnabled(true);
  ForgetLastLife();
  DisableWeaponEffects();
  if (IsPlayerSide(gameSide) && clothes) PutOnPlayerClothes();
  // The maximum takes in the clothes: 100 of his own and 20 from them make it 120.
  stickmanMaxHP = stickmanHP;
  for (const Ref<CharacterRessettablePart>& piece : ressetableParts) piece->ResetPart();
  if (hat) hat->ComeBack();
  // Comes after the maximum is taken, so that it does not pile up. With a multiplier of 2 and a
  // maximum of 100 he starts each life at 200; were the maximum taken afterwards, the next life
  // would start at 400.
  if (isMultiplyHealthWithUpgrade) stickmanHP *= WeaponHealthMultiplier();
  for (const Ref<CharacterPart>& part : partList) part->ResetPart();
  ReturnToPost();

  auto* enemy = dynamic_cast<IEnemyWeapon*>(parentWeapon.Get());
  if (enemy && !enemy->CatapultName().empty() && characterLinker)
    characterLinker->SetStickmanSprites(enemy->CatapultName(), enemy->CatapultUpgrade());
  if (frozenDependency) frozenDependency->UnfreezeDependency();
  object.SetActive(true);
  freeze.Stop();
  // Takes back the clearing that LeaveWeapon switched on when he died.
  relatedDisabler->DisableClearing();
}

void CharacterBase::ForgetLastLife() {
  isKilled = isEscaping = isCharacterEscaping = isActivRagdoll = killingMessageSended = false;
  isUnderLigtning = IsNotDancingPlay = false;
  animType = {};
  stickmanHP = stickmanMaxHP;
  // An escape still waiting from the last life would otherwise set him fleeing in this one.
  escapeWait.Stop();
  ReturnHeldPieces();
}

void CharacterBase::PutOnPlayerClothes() {
  stickmanMaxHP = defaultMaxHP;
  // Counts from defaultMaxHP, since stickmanMaxHP already holds the clothes of the last life and
  // would grow by them at each reset.
  stickmanHP = defaultMaxHP + clothes->EquipPlayerClothes();
  // Must precede the setters below, or a suit that he has taken off would leave its power behind.
  armourLogic.ResetActiveArmour();
  armourLogic.FillFrozenProtectionPercents(*clothes);
  armourLogic.FillDamageProtectionPercents(*clothes);
  armourLogic.SetGhostProtectionArmourDuration(*clothes);
  armourLogic.SetTeslaProtectionArmourDuration(*clothes);
  armourLogic.SetNinjaArmour(*clothes);
  armourLogic.SetAnubisArmour(*clothes);
  armourLogic.SetThothArmour(*clothes);
  armourLogic.SetPaladinArmour(*clothes);
  // The scaler works on the sum with the clothes: (100 + 20) times 1.5 gives 180.
  if (auto* paladin = dynamic_cast<PaladinArmourModule*>(armourLogic.ActiveArmour.Get()))
    stickmanHP *= paladin->HealthScaler();
}

void CharacterBase::ReturnToPost() {
  // Undoes FreeHolder and HideHolder, which switch off either the joint or the whole holder.
  if (weaponControlHolder) {
    weaponControlHolder->SetActive(true);
    if (Ref<FixedJoint> joint = weaponControlHolder->Get<FixedJoint>()) joint->SetEnabled(true);
  }
  // The parent comes first, because the local scale, place and angles are measured from it.
  transform.SetParent(initialParent);
  transform.SetLocalScale(initialScale);
  ResetPosition();
}

void CharacterBase::ResetPosition() {
  transform.SetLocalPosition(initialPosition);
  transform.SetLocalAngles(initialRotation);
}

void CharacterBase::ResetToSpawnState() {
  for (const Ref<CharacterPart>& part : partList) part->ResetToSpawnState();
}

// Stores how far he has been moved from the place that InitCharacter recorded: from (1, 0) to
// (1.5, 0.2) gives (0.5, 0.2).
void CharacterBase::EditorSetDanceOffset() { dancingPositionOffset = transform.LocalPosition() - initialPosition; }

// Call it after ResetCharacter, which refills stickmanHP and would lose the bonus. The maximum is
// not raised, so the bonus lasts for one life, and each further call adds to it again.
void CharacterBase::SetUpgradeState(const std::string& weaponName, int upgrade) {
  if (gameSide == ::GameSide::AI && clothes) stickmanHP += clothes->EquipEnemyClothes(weaponName, upgrade);
}

void CharacterBase::PreviewPlayerClothes(CharacterBodyRegion region, Ref<ClothesSetData> data) {
  if (clothes) clothes->PreviewPlayerClothes(region, data);
}

void CharacterBase::CancelPreviewPlayerClothes() {
  if (clothes) clothes->CancelPreviewPlayerClothes();
  // The full reset dresses a player's man in his own clothes again and works out his health and
  // armour anew.
  ResetCharacter();
}

// The level knows the living enemies that stand in it.
void CharacterBase::OnEnabled() {
  EventManager::shieldEnabled.Add(this, &CharacterBase::OnShieldEnabled);
  EventManager::shieldDisabled.Add(this, &CharacterBase::OnShieldDisabled);
  EventManager::multiplayerPlayerKilled.Add(this, &CharacterBase::MultiplayerPlayerKilled);
  // A shield raised while he was disabled sent him no event, so he asks for it here.
  if (Shield::Cover::IsLeft(&Shield::Cover::ForCrew, gameSide)) IsInvulnerability = true;
  // Whoever was out of sight, as a robber in the tower, has stopped suffering there, and must not be spared from then
  // on.
  if (isOnFire && !fireDamage) DisableFire();
  if (isUnderAcid && !acidDamage) DisableAcid();
  if (isUnderBlackHoleEffect && !blackHoleDamage) DisableBlackHoleEffect();
  // ResetCharacter clears isKilled and isEscaping before it switches him on, so a respawned enemy
  // passes this test.
  if (gameSide != ::GameSide::AI || isKilled || isEscaping || !InfoGameplayController::instance) return;
  // Leaving first keeps him from standing in the list twice.
  LeaveRegistry();
  InfoGameplayController::instance->aliveEnemyCharacters.push_back(this);
}

void CharacterBase::OnDisabled() {
  EventManager::shieldEnabled.Remove(this, &CharacterBase::OnShieldEnabled);
  EventManager::shieldDisabled.Remove(this, &CharacterBase::OnShieldDisabled);
  EventManager::multiplayerPlayerKilled.Remove(this, &CharacterBase::MultiplayerPlayerKilled);
  IsInvulnerability = false;  // he would not hear of the shield's end
  LeaveRegistry();
  // The member is emptied before Dispose runs, so whatever that calls already finds none here.
  if (electriciable) std::exchange(electriciable, nullptr)->Dispose();
}

void CharacterBase::LeaveRegistry() {
  if (InfoGameplayController::instance)
    std::erase(InfoGameplayController::instance->aliveEnemyCharacters, Ref<CharacterBase>(this));
}

void CharacterBase::OnShieldEnabled(Ref<Shield::ShieldBase> shield) {
  if (IsCoveredBy(shield)) IsInvulnerability = true;
}

void CharacterBase::OnShieldDisabled(Ref<Shield::ShieldBase> shield) {
  // Another shield may still cover him, so the loss of one does not simply clear the flag.
  if (IsCoveredBy(shield)) IsInvulnerability = Shield::Cover::IsLeft(&Shield::Cover::ForCrew, gameSide);
}

bool CharacterBase::IsCoveredBy(Ref<Shield::ShieldBase> shield) const {
  return shield && Shield::Cover::ForCrew(*shield, gameSide);
}

bool CharacterBase::IsCheering() const {
  Ref<Global::AnimationManager> shared = Global::AnimationManager::instance;
  return shared && animatorController->controller == shared->GetAnimatorControllerByType(CharacterAnimType::Victory);
}

// A dead man's flag is left untouched, as the exchange is then never reached. For the living,
// going from false to true returns true, and a second true returns false, so a caller can act once
// per change.
bool CharacterBase::BecomeReady(bool ready) { return !isKilled && std::exchange(readyForShooting, ready) != ready; }

bool CharacterBase::EaseTowardsAim(float rate) {
  if (std::fabs(TargetAnimationTime - CurrentAnimationTime) <= animationSpeed) return false;
  // Each call covers a share of what is left: a gap of 0.5 with a frame of 0.02, a rate of 5 and a
  // multiplier of 1 shrinks by a tenth, to 0.45. The gap would never quite close, hence the
  // tolerance above.
  CurrentAnimationTime = Lerp(CurrentAnimationTime, TargetAnimationTime, Time::frame * rate * animationSpeedMultiplier);
  return true;
}

void CharacterBase::SetAnimatorBoolParam(std::string_view name, bool state) {
  if (animatorController && animatorController->IsActive() &&
      animatorController->Has(name, AnimationController::Kind::Truth))
    animatorController->Set(name, state);
}

Ref<CharacterPart> CharacterBase::Body() const {
  auto found = std::ranges::find_if(partList, [](const auto& part) { return part->isBody; });
  return found == partList.end() ? nullptr : *found;
}

Ref<CharacterPart> CharacterBase::Head() const {
  auto found = std::ranges::find_if(partList, [](const auto& part) { return part->isHead; });
  return found == partList.end() ? nullptr : *found;
}

bool CharacterBase::CheckIfBoss() const {
  return parentWeapon && parentWeapon->CheckAbilities(WeaponSpecialAbilities::IsBoss);
}

// A weapon that still stands gives -1 too, just as no weapon does.
int CharacterBase::GetWeaponDestructionState() const {
  return parentWeapon && parentWeapon->IsDestroyed() ? parentWeapon->object.Id() : -1;
}

bool CharacterBase::IsWeaponInBubble() const {
  return parentWeapon && parentWeapon->WeaponController() && parentWeapon->WeaponController()->isImprisonedInBubble;
}

float CharacterBase::WeaponHealthMultiplier() const {
  // The cast yields null for a missing weapon as well as for one of another kind, and health then
  // stays as it is.
  auto* enemy = dynamic_cast<IEnemyWeapon*>(parentWeapon.Get());
  return enemy ? enemy->GetWeaponHealthMultiplier() : 1;
}

}  // namespace Logic::Character
