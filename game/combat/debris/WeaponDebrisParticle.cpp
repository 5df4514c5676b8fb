/*
 * Takes one broken piece from set-up to withdrawal, so that the same object can be used again.
 * InitParticle ties it to its holder and settles debrisIndex, which both SetSprite overloads read
 * later. ActivateParticle shows it on the harmless layer, rolls whether it burns, and may start
 * the routine that moves it to the harmful layer. SetOnFire relies on that roll and so has to
 * follow the activation. ForceDeactivate takes off fire, ice and tags before the next use.
 */
#include "game/combat/debris/WeaponDebrisParticle.h"

#include "game/combat/contacts/kinds/CommonContactsDetector.h"
#include "game/combat/debris/FireDebris.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/debris/WeaponDebrisParticleSpriteReplacer.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/FrozenLook.h"
#include "game/combat/frost/FrozenPart.h"
#include "game/combat/part/skin/LegacyDefaultProviders.h"
#include "game/core/Tags.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/level/props/ObjectDisabler.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

void WeaponDebrisParticle::InitParticle(int orderInLayer, WeaponPartMaterial material, Ref<WeaponDebris> holder) {
  parentDebris = holder;
  partMaterial = material;
  if (Renderer()) Renderer()->order = orderInLayer;
  // The index is read from the sprite the renderer holds now, so this has to come before SetSprite
  // changes it. A piece with a replacer, or without a renderer, gets -1. An index set by hand, or
  // found by an earlier call, stays.
  if (debrisIndex == SpriteSheet::OwnSprite)
    debrisIndex =
        Renderer() && !Get<WeaponDebrisParticleSpriteReplacer>() ? SpriteSheet::IndexOf(Renderer()->sprite) : -1;
  Ref<Body> body = Get<Body>();
  body->SetGravityScale(3.5f);
  if (isOverrideMass) body->SetMass(partMass);
  DebrisParticle::InitParticle();
}

Ref<SpriteRenderer> WeaponDebrisParticle::Renderer() const { return Get<::SpriteRenderer>(); }

Ref<Logic::Weapon::WeaponGeneric> WeaponDebrisParticle::GetWeaponGeneric() const {
  if (!parentDebris) return nullptr;
  // A flier of one piece has no parts.
  return parentDebris->parentPart ? parentDebris->parentPart->WeaponBase()
                                  : parentDebris->GetAbove<Logic::Weapon::WeaponGeneric>();
}

void WeaponDebrisParticle::SetSprite(GameSide side, const std::string& name, int level) {
  // The null is not drawn: at -1 the other overload ignores its argument and asks the replacer, if
  // there is one.
  if (debrisIndex == -1) return SetSprite(nullptr);
  const WeaponDataLoader& weapons = *WeaponDataLoader::instance;
  if (!IsPlayerSide(side)) return SetSprite(weapons.GetEnemyDestroyedSprite(debrisIndex, name, level));
  // A lent weapon comes before the player's own. Its upgrade is passed one lower, so an upgrade of
  // 3 asks for 2.
  Ref<BonusLevelData> lender = Logic::Part::LentWeaponLevel();
  SetSprite(lender ? weapons.GetPlayerDestroyedSprite(lender->spawnedWeapon, lender->weaponUpgrade - 1, debrisIndex)
                   : weapons.GetPlayerDestroyedSprite(debrisIndex));
}

void WeaponDebrisParticle::SetSprite(Ref<Sprite> sprite) {
  IsWoodDestroyParticleAttached = false;
  if (debrisIndex == -1) {
    if (auto replacer = Get<WeaponDebrisParticleSpriteReplacer>()) replacer->ReplaceSprite();
  } else if (Renderer()) {
    Renderer()->sprite = sprite;
  }
}

void WeaponDebrisParticle::ActivateParticle(bool allInactive, bool rotationAllowed) {
  // A piece already in view is left alone, so a second call neither rolls the fire again nor adds
  // spin or another MeetMore.
  if (IsShown()) return;
  burnsThisTime = Random::Shared().Chance(0.6f) && isCanFire;
  Show(harmlessLayer);
  passage.Open(GetWeaponGeneric().Get(), object);
  // Without MeetMore the piece stays on the harmless layer for the whole activation.
  if (!allInactive && !isPartsCanCollisionIgnore) StartRoutine(MeetMore());
  if (rotationAllowed) Get<Body>()->ApplySpinImpulse(Random::Shared().Range(-20.0f, 20.0f));
  if (isAutoActivateDisabler)
    addObjectDisablerTween = CallAfter(Random::Shared().Range(0.3f, 1.0f), Clock::Real, this,
                                       [this] { relatedDisabler->EnableClearing(-1); });
}

// Pieces touch nearly nothing while they fly apart; some of them later hurt what they fall on.
Routine WeaponDebrisParticle::MeetMore() {
  co_await Seconds(0.3f);
  // In tank mode every piece goes on; elsewhere about one in four does, and the rest stay harmless
  // until shown again.
  if (!IsActiveScene(SceneIndex::TankMode) && !Random::Shared().Chance(0.25f)) co_return;
  // Between a cart and the road, it would throw that on its back.
  while (IsWithinItsUnit()) co_await Seconds(0.1f);
  object.SetLayer(harmfulLayer);
}

// False also when there is no unit, when it is destroyed, or when the piece has no collider, so
// the wait in MeetMore ends then. Parts of other units do not hold the piece back.
bool WeaponDebrisParticle::IsWithinItsUnit() const {
  Ref<Logic::Weapon::WeaponGeneric> unit = GetWeaponGeneric();
  Ref<Collider> shape = Get<Collider>();
  if (!unit || unit->IsDestroyed() || !shape) return false;
  return std::ranges::any_of(Physics::Overlap(*shape, {.triggers = false}), [&](const Ref<Collider>& other) {
    Ref<WeaponPart> part = other->Get<WeaponPart>();
    return part && part->WeaponBase() == unit;
  });
}

void WeaponDebrisParticle::SetOnFire() {
  if (!burnsThisTime) return;
  relatedDisabler->EnableClearing(Random::Shared().Range(1.0f, 1.5f));
  // The detector stays on the piece after ForceDeactivate, so it is added only the first time.
  if (!Get<CommonContactsDetector>()) object.Add<CommonContactsDetector>();
  FireDebris& fire = object.Add<FireDebris>();
  fire.Initialize();
  fire.ActivateFirePart();
}

void WeaponDebrisParticle::SetFrozen() {
  // An ice layer already in place makes further calls do nothing. The Origin way returns before
  // frozenPart is set, so FrozenPart() stays null there.
  if (!isCanFrozen || frozenPart) return;
  if (FreezeType == FreezeTypes::Origin) return FrozenLook::AddTo(object);
  frozenPart = ::FrozenPart::GetOrCreate(transform, Renderer());
  frozenPart->SetMaskInteraction(MaskInteraction::None);
}

void WeaponDebrisParticle::PushFromOrigin(Vector2 origin) {
  // The offset itself becomes the velocity, so farther pieces fly faster: a piece at (3, 4) with
  // the origin at (1, 1) gets (2, 3). An origin at almost exactly (0, 0) counts as none and leaves
  // the velocity as it was.
  if (origin.SquaredLength() >= 1e-10f) Get<Body>()->SetVelocity(Vector2(transform.Position()) - origin);
}

void WeaponDebrisParticle::AttachedWoodDestroyParticle(Vector2 position) {
  if (IsWoodDestroyParticleAttached || frozenPart || partMaterial != WeaponPartMaterial::Wood) return;
  EffectManager::GetEffect(EffectManager::EffectsType::WoodDestroy, position, 3, false)->transform.SetParent(transform);
  IsWoodDestroyParticleAttached = true;
}

void WeaponDebrisParticle::OnContactEnter(const Contact& contact) {
  if (partMaterial != WeaponPartMaterial::Wood || !contact.object) return;
  float speed = contact.relativeVelocity.Length();
  // A platform needs a harder blow than the ground: at a speed of 8 the ground sounds and a
  // platform does not.
  if ((speed > 7 && contact.object->HasTag(::Tags::Ground)) || (speed > 10 && contact.object->HasTag(::Tags::Platform)))
    SoundsManager::PlaySound("WoodSplash", {.maxAmountOnScene = maxSplashSoundCalled});
}

void WeaponDebrisParticle::ForceDeactivate() {
  if (Ref<FireDebris> fire = Get<FireDebris>()) fire->DeactivateFirePart();
  // The field is emptied as the ice is given back; were it kept, SetFrozen would refuse the piece
  // in its next use.
  if (frozenPart) std::exchange(frozenPart, nullptr)->Releace();
  DebrisParticle::ForceDeactivate();
  IsWoodDestroyParticleAttached = false;
  tags.Reset();
}
