/*
 * Makes enemy stickmen and snowmen dance while they touch a zone that is moved in when the music
 * starts and far away when it stops. Initialize hooks the speaker to the forwarder that passes on
 * the zone's stay and exit contacts, so it must run before they can arrive. Stay contacts start a
 * dance and exit contacts end it; disabling the speaker ends the dances directly.
 */
#include "game/abilities/pets/DanceSpeaker.h"

#include "game/characters/CharacterPart.h"
#include "game/characters/SpecialForceAnimation.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/AnimationManager.h"
#include "game/enemies/units/machines/EnemySnowMan.h"
#include "game/level/LevelView.h"
#include "game/level/props/ChildToParentCollision.h"
#include "runtime/math/Random.h"
#include "runtime/physics/colliders/Collider.h"

namespace {
Ref<Logic::Character::CharacterBase> OwnerOfLimb(const Collider& limb) {
  auto part = limb.Get<Logic::Character::CharacterPart>();
  return part ? part->CharacterController() : nullptr;
}

Logic::Weapon::EnemySnowMan* SnowmanOf(const Collider& piece) {
  Ref<WeaponPart> part = piece.Get<WeaponPart>();
  return part ? dynamic_cast<Logic::Weapon::EnemySnowMan*>(part->WeaponBase().Get()) : nullptr;
}
}  // namespace

void DanceSpeaker::Initialize(Ref<SceneObject> speakerObject) {
  auto found = (speakerObject ? *speakerObject : object).GetBelow<ChildToParentCollision>(Inactive::Include);
  // The forwarder is remembered, so calling this again with the same object does not register the
  // speaker twice.
  if (found && std::exchange(forwarder, found) != found) found->AddBaseController(this);
  DisableMusic();
}

void DanceSpeaker::EnableMusic() {
  SoundsManager::PlaySound(MUSIC_NAME, object.Id(), SoundRepeat::Loop);
  danceZone->transform.SetLocalPosition({});
  danceZone->transform.SetLocalScale({LevelView::Breadth(), 1, 1});
  danceParticles->SetActive(true);
}

// The zone goes far away, so that all in it leave it.
void DanceSpeaker::DisableMusic() {
  SoundsManager::StopSound(MUSIC_NAME, object.Id());
  if (danceZone) danceZone->transform.SetLocalPosition({0, 999, 0});
  if (danceParticles) danceParticles->SetActive(false);
}

// A zone that is gone tells of nobody who leaves it, and whom it held would dance for good.
void DanceSpeaker::OnDisabled() {
  DisableMusic();
  if (!InfoGameplayController::instance) return;
  for (const auto& enemy : InfoGameplayController::instance->enemys) {
    if (!enemy) continue;
    for (const auto& stickman : enemy->GetAllBelow<Logic::Character::CharacterBase>())
      if (stickman->AnimType() == CharacterAnimType::Dancing)
        stickman->StopCharacterForcedAnim(CharacterAnimType::Dancing);
    if (auto* snowman = dynamic_cast<Logic::Weapon::EnemySnowMan*>(enemy->weapon.Get())) snowman->StopDance();
  }
}

void DanceSpeaker::SetEnemysBlind() {
  for (const auto& enemy : InfoGameplayController::instance->enemys)
    for (const auto& stickman : enemy->GetAllBelow<Logic::Character::CharacterBase>())
      stickman->IsNotDancingPlay = false;
}

void DanceSpeaker::OnStayChildTrigger2D(SceneObject&, Collider& other) {
  if (auto stickman = OwnerOfLimb(other)) OnDetectCharacter(*stickman);
  if (auto* snowman = SnowmanOf(other)) snowman->BeginDance();
}

void DanceSpeaker::OnExitChildTrigger2D(SceneObject&, Collider& other) {
  // One limb leaving is enough to stop the dance; a limb still inside can start it again at its
  // next stay contact.
  if (auto stickman = OwnerOfLimb(other)) stickman->StopCharacterForcedAnim(CharacterAnimType::Dancing);
  if (auto* snowman = SnowmanOf(other)) snowman->StopDance();
}

void DanceSpeaker::OnDetectCharacter(Logic::Character::CharacterBase& character) {
  // Without the first test each stay contact would restart the animation and draw another dance.
  if (character.AnimType() == CharacterAnimType::Dancing || character.IsNotDancingPlay) return;
  if (character.GameSide() != GameSide::AI) return;
  if (character.transform.Position().x > InfoGameplayController::instance->HorizontalExtendRight()) return;
  character.BeginCharacterForcedAnim(CharacterAnimType::Dancing, DanceFor(character));
}

std::string DanceSpeaker::DanceFor(const Logic::Character::CharacterBase& character) {
  // A stickman with his own list gets a random entry from it, which may repeat; the rest share the
  // shuffled order.
  Ref<SpecialForceAnimation> own = character.Get<SpecialForceAnimation>();
  if (!own || own->danceAnimationsName.empty()) return NextDance();
  return own->danceAnimationsName[Random::Shared().Range(0, static_cast<int>(own->danceAnimationsName.size()))];
}

std::string DanceSpeaker::NextDance() {
  if (danceOrder.empty()) {
    // At least one dance is assumed, since an empty order would make the modulo below divide by
    // zero.
    int count =
        std::max(1, Logic::Global::AnimationManager::instance->GetAmountAnimationByType(CharacterAnimType::Dancing));
    // Builds a random order by insertion: with dance - 1 numbers in place, Range gives an index
    // from 0 to dance - 1, all valid. For dance 3 the list holds two numbers, and 3 goes before,
    // between or after them.
    for (int dance = 1; dance <= count; dance++)
      danceOrder.insert(danceOrder.begin() + Random::Shared().Range(0, dance), dance);
  }
  // The cursor runs on through the same order, so with three dances the fourth call repeats the
  // first.
  return "Dance_" + std::to_string(danceOrder[cursor++ % danceOrder.size()]);
}
