/*
 * Catches an enemy unit in a bubble, lifts it, and either drops it when a shot pops the bubble or
 * removes it once the bubble is out of sight. SetBubble stops the unit piece by piece through
 * SetUnitState and Trap; OnFrame then lifts it. BubbleCollision and OnUnseen are the two ends, and
 * isBubbleCollision lets only the first of them happen. Changes to the unit are noted in its
 * BubbleTraces, while the bubble itself remembers the bodies and behaviours that Free must set
 * going again.
 */
#include "game/abilities/skills/bubbles/Bubble.h"

#include "game/abilities/shields/IShieldedEnemyWeapon.h"
#include "game/abilities/shields/ShieldBase.h"
#include "game/abilities/skills/bubbles/BubbleTraces.h"
#include "game/characters/CharacterBase.h"
#include "game/characters/aiming/EnemyAimingD.h"
#include "game/characters/aiming/EnemySpearmanAiming.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/markers/IgnoreBubbleComponent.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/modules/UniversalWeaponBase.h"
#include "game/enemies/modules/pathfind/FlyOnGridController.h"
#include "game/level/props/ChildToParentCollision.h"
#include "game/modes/tank/player/drive/CheckAngle.h"
#include "game/player/tower/allies/AllyProjectile.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

namespace {

using Logic::Character::CharacterBase;

// An island that is the parent of its unit can't be deactivated: only its own look and rock go.
void RemovePlatform(SceneObject& platform, BubbleTraces& traces) {
  if (!platform.GetBelow<WeaponPart>() && !platform.GetBelow<CharacterBase>()) return traces.Deactivate(platform);
  for (const Ref<Renderer>& look : platform.GetAll<Renderer>()) traces.Disable(look);
  for (const Ref<Collider>& rock : platform.GetAll<Collider>()) traces.Disable(rock);
}

void StopAiming(SceneObject& piece) {
  if (auto archer = piece.Get<Logic::Character::EnemyAimingD>()) archer->StopShooting();
  if (auto spearman = piece.Get<Logic::Character::EnemySpearmanAiming>()) spearman->StopShooting();
}

void StopParticles(SceneObject& piece, BubbleTraces& traces) {
  Ref<ParticleSystem> particles = piece.Get<ParticleSystem>();
  if (!particles || !particles->IsPlaying()) return;
  particles->Stop();
  // Only a system that loops and starts by itself gets a note to play again; a single burst stays
  // stopped.
  if (particles->loops && particles->playsByItself) traces.Note(particles, [](ParticleSystem& own) { own.Play(); });
}

// Free lets such pieces move again but does not make their bodies dynamic.
bool KeepsItsKindOfBody(const SceneObject& piece) {
  return piece.HasTag(Tags::Clothes) || piece.Get<IgnoreBubbleComponent>() || piece.Get<ChildToParentCollision>();
}

// Those on foot are not, nor is a wizard, who can do without his arch.
bool IsLostInCrash(const Logic::Weapon::WeaponGeneric& unit) {
  // A unit without a critical part gives false, and Free then kills its characters itself.
  return std::ranges::any_of(unit.weaponParts, [](const auto& part) { return part && part->isCriticalPart; });
}

// Something tagged as an ally's weapon is judged by its AllyProjectile alone. Anything else must
// be a projectile in the air that is not on the AI's side.
bool PopsBubbles(const SceneObject& thing) {
  if (thing.HasTag(Tags::AllyWeapon)) return static_cast<bool>(thing.Get<Logic::Towers::Weapon::AllyProjectile>());
  auto shot = thing.Get<Logic::Projectile::BaseProjectile>();
  return thing.HasTag(Tags::Projectile) && shot && shot->Side() != GameSide::AI && !shot->IsOnGround;
}

}  // namespace

void Bubble::SetBubble(EnemyWeaponController& captive, float /*flyUpDurationDivider*/) {
  enemy = captive;
  SetUnitState(captive, false, true);
  // The collider is switched on after the unit has been stopped, so a hit finds a captive that is
  // ready to be freed.
  Get<Collider>()->SetEnabled(true);
  isMoving = true;
}

// A state of false traps the unit and true frees it; platforms are removed either way. With
// isActiv false the whole unit is switched off afterwards.
void Bubble::SetUnitState(EnemyWeaponController& controller, bool state, bool isActiv) {
  BubbleTraces& traces = BubbleTraces::Of(*controller.weapon);
  for (const Ref<Transform>& piece : controller.GetAllBelow<Transform>()) {
    // The bubble may hang below the unit itself, and must not stop its own parts.
    if (!piece || piece->IsBelow(transform)) continue;
    if (piece->object.HasTag(Tags::Platform))
      RemovePlatform(piece->object, traces);
    else
      state ? Free(piece->object, traces) : Trap(piece->object, traces);
  }
  if (!isActiv) controller.object.SetActive(false);
  controller.weapon->OnBubbleStateChanged(state);
}

void Bubble::Trap(SceneObject& piece, BubbleTraces& traces) {
  Ref<CharacterBase> stickman = piece.Get<CharacterBase>();
  HoldBody(piece, traces);
  if (auto shielded = piece.Get<Logic::Shield::IShieldedEnemyWeapon>()) shielded->ShieldDefenceHitted(true);
  StopWorking(piece, traces);
  if (auto flight = piece.Get<Logic::Pathfind::FlyOnGridController>()) flight->StopFly();
  // A character keeps its animation if its settings say so; any other piece loses it.
  if (!stickman || stickman->bubblesSettings.isStopAnim) traces.Disable(piece.Get<Animator>());
  if (auto part = piece.Get<WeaponPart>()) part->DisableWeaponEffects();
  StopAiming(piece);
  traces.Disable(piece.Get<CheckAngle>());
  if (auto shield = piece.Get<Logic::Shield::ShieldBase>()) shield->WeaponDestroyed();
  StopParticles(piece, traces);
  if (stickman && stickman->bubblesSettings.isMustHaveBubble) AddSecondBubble(piece.transform);
}

// Holds a piece still in the air. The old values are captured before they are overwritten, and the
// entry in parts tells Free which bodies were held here.
void Bubble::HoldBody(SceneObject& piece, BubbleTraces& traces) {
  Ref<Body> body = piece.Get<Body>();
  if (!body) return;
  parts[piece.Id()] = body;
  traces.Note(body, [simulated = body->Simulated(), drag = body->Drag(), spinDrag = body->SpinDrag()](Body& held) {
    held.SetSimulated(simulated);
    held.SetDrag(drag);
    held.SetSpinDrag(spinDrag);
  });
  body->SetSimulated(false);
  body->SetSpinDrag(0);
  body->SetDrag(0);
  body->Stop();
}

void Bubble::StopWorking(SceneObject& piece, BubbleTraces& traces) {
  auto stop = [&](Ref<Component> behaviour) {
    behaviour->StopRoutines();
    // Only what was enabled is remembered, so that Free does not switch on a behaviour that was
    // already off.
    if (behaviour->Enabled()) behaviours.push_back(behaviour);
    traces.Disable(behaviour);
  };
  for (const auto& unit : piece.GetAll<Logic::Weapon::WeaponGeneric>()) stop(unit);
  for (const auto& module : piece.GetAll<Logic::Weapon::UniversalWeapon::UniversalWeaponBase>()) stop(module);
}

void Bubble::AddSecondBubble(Transform& stickman) {
  Ref<SceneObject> second = Copy(object, Vector2(stickman.Position()) + Vector2{0, 2}, {}, stickman);
  // Without this component the copy is no bubble of its own: it neither lifts nor frees anybody,
  // and just goes along with the character it hangs on.
  Destroy(Ref<Component>(second->Get<Bubble>()));
  second->transform.SetLocalScale({3.5f, 3.5f, 1});
  secondBubbles.push_back(second);
}

// Lets a piece fall. It needs enemy to be set still, as the unit's parts decide whether its
// characters die here.
void Bubble::Free(SceneObject& piece, BubbleTraces& traces) {
  if (Ref<Body> body = piece.Get<Body>()) {
    body->SetSimulated(true);
    if (!KeepsItsKindOfBody(piece) && parts.contains(piece.Id())) {
      // The kind is noted before it changes, so that the note holds the old one.
      traces.Note(body, [kind = body->Kind()](Body& fallen) { fallen.SetKind(kind); });
      body->SetKind(BodyKind::Dynamic);
    }
  }
  // The list covers the whole unit, so those on other pieces are passed over until their turn.
  for (const Ref<Component>& behaviour : behaviours)
    if (behaviour && &behaviour->object == &piece) behaviour->SetEnabled(true);
  Ref<CharacterBase> stickman = piece.Get<CharacterBase>();
  // Characters of a unit with no critical part die at once; in any other unit only those whose
  // settings ask for it do.
  if (stickman && (stickman->bubblesSettings.isKilledCharacterAfterFall || !IsLostInCrash(*enemy->weapon)))
    stickman->CharacteKilled();
}

void Bubble::OnFrame() {
  if (!enemy) return;
  // The bubble is not the unit's parent but is set to its anchor before the lift, and so trails it
  // by one frame: at a flySpeed of 2 and a frame of 0.02 that is 0.04.
  if (Ref<Transform> place = enemy->positionsContainer.spawnBubblePosition) transform.SetPosition(place->Position());
  if (isMoving) enemy->transform.SetPosition(enemy->transform.Position() + Vector3{0, flySpeed * Time::frame, 0});
}

void Bubble::OnTriggerEnter(Collider& other) {
  if (PopsBubbles(other.object)) BubbleCollision();
}

void Bubble::BubbleCollision() {
  // A second shot in the remaining tenth of a second changes nothing. With no captive the call
  // returns before the flag is set.
  if (!enemy || std::exchange(isBubbleCollision, true)) return;
  SoundsManager::PlaySound("BubbleSkill_Explode");
  SetUnitState(*enemy, true, true);
  DestroyBubble();
}

void Bubble::DestroyBubble() {
  isMoving = false;
  EffectManager::GetEffectWithInit(destrouedEffect)
      .WithPosition(transform.Position())
      .WithRotation({})
      .WithLossyScale(transform.WorldScale())
      .WithAutoReturn(1, false)
      .GetOrCreate();
  // The short delay keeps the object for a moment after the effect has started; isMoving is
  // already false, so the unit is lifted no further.
  Destroy(object, 0.1f);
}

// Its picture also goes with a unit that has died in it, and with the level: nobody is carried off then.
void Bubble::OnUnseen() {
  if (!enemy || !IsActive() || !Get<Renderer>()->IsActive() || std::exchange(isBubbleCollision, true)) return;
  DestroyBubble();
  // The unit is released like a popped one but switched off as well, so it does not fall back into
  // view.
  SetUnitState(*enemy, true, false);
  enemy->isImprisonedInBubble = false;
  enemy->weapon->WeaponDestroyed();
  // A weapon without a crew gives null here and is skipped.
  if (auto* crewed = dynamic_cast<ICharacterInWeapon*>(enemy->weapon.Get()))
    for (const auto& stickman : crewed->GetAllCharacters())
      BubbleTraces::Of(*enemy->weapon).Deactivate(stickman->object);
}

// It must not go to the pool with its unit.
void Bubble::OnDisabled() {
  // These hang on the characters, not on this object, so they would stay behind when it goes. Some
  // may already have gone with their character.
  for (const Ref<SceneObject>& second : secondBubbles)
    if (second) Destroy(second);
  if (enemy) Destroy(object);
}
