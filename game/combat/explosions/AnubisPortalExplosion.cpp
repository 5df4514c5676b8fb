/*
 * Runs a portal through opening, working and closing while it draws a victim in. Init places it
 * over the victim, kills him and takes hold of his bodies; Explode then starts Open. During the
 * opening OnPhysicsStep lifts the bodies along a set path, and afterwards it pulls them by force.
 * The portal closes when its working time is up or soon after the victim arrives, whichever comes
 * first, and removes itself once it has shrunk. The state decides which of these steps may still
 * act.
 */
#include "game/combat/explosions/AnubisPortalExplosion.h"

#include "game/abilities/skills/AnubisRetributionSkillPortalPositionProvider.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/Tags.h"
#include "game/core/extensions/BoundsExtensions.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Projectile::Extensions {

namespace {
bool IsNamedLikeALimb(const Character::CharacterPart& part) {
  std::string name = part.Name();
  // The cast matters: std::tolower is undefined for negative char values. The whole name must
  // match, so "L_Arm" counts and "l_arm_2" does not.
  for (char& letter : name) letter = static_cast<char>(std::tolower(static_cast<unsigned char>(letter)));
  for (const char* limb :
       {"head", "body", "l_arm", "r_arm", "l_leg", "r_leg", "l_arm_part", "r_arm_part", "l_leg_part", "r_leg_part"})
    if (name == limb) return true;
  return false;
}
}  // namespace

void AnubisPortalExplosion::InitOnGotFromPool() {
  currentState = State::Disabled;
  character = nullptr;
  characterDetected = false;
  puledBodies.clear();
  initialLocalScale = transform.LocalScale();
  timer = 0;
  autodeactivator = {};
  destroyTrigger = Get<Collider>();
  destroyTrigger->SetTrigger(true);
  // Stays off until Open has waited out its delay.
  destroyTrigger->SetEnabled(false);
  Got();
}

void AnubisPortalExplosion::DisposeOnReturnedToPool() {
  StopAndNullify(deactivator);
  scaling.Kill();
  Returned();
}

void AnubisPortalExplosion::Init(GameSide owner, const std::any& parameters) {
  ownerSide = owner;
  if (Ref<ParticleEmitControl> control = Get<ParticleEmitControl>()) control->InitializeParticle(owner);
  // The pointer form of any_cast gives null for parameters of another type instead of throwing.
  // The portal then opens without a victim.
  const auto* order = std::any_cast<AnubisPortalExplosionSettings>(&parameters);
  if (order && order->pulledObjects && object.IsActive()) {
    character = order->pulledObjects;
    // Must come before TakeHold, which measures the lift from where the portal then stands.
    StandOverVictim();
    character->CharacteKilled();
    TakeHold();
  }
  // Comes last, because the measurements above need the portal at its full size. Open grows it
  // from zero to initialLocalScale.
  transform.SetLocalScale({});
}

// It grows for one who is taller than it.
void AnubisPortalExplosion::StandOverVictim() {
  float height = Distance(topPosition->transform.Position(), botPosition->transform.Position());
  // A victim 6 high before a portal 4 high gives a growth of 1.5, and one 3 high gives 1, since
  // the portal never shrinks to fit. The offset from the anchor grows too, here from 3 to 4.5.
  float growth = height > 0 ? std::max(GetLossyBounds(character->PartList()).Size().y / height, 1.0f) : 1;
  initialLocalScale *= growth;
  auto provider = character->Get<AnubisRetributionSkillPortalPositionProvider>();
  Vector3 anchor = provider ? provider->PortalPosition() : character->transform.Position();
  transform.SetPosition(anchor + Vector3(3, 3) * growth);
}

// One limb is enough where the others hang on it.
std::vector<Ref<Body>> AnubisPortalExplosion::ChooseBodies() const {
  std::vector<Ref<Body>> jointed, named, all;
  for (const Ref<Character::CharacterPart>& part : character->PartList()) {
    if (!part || !part->GetRigidbody()) continue;
    if (part->IsBody() || part->Get<HingeJoint>()) jointed.push_back(part->GetRigidbody());
    if (IsNamedLikeALimb(*part)) named.push_back(part->GetRigidbody());
    all.push_back(part->GetRigidbody());
  }
  // Parts that are the body or have a hinge come first, then those with a limb's name, and one of
  // them is picked at random. Only when neither kind exists are all bodies taken.
  if (jointed.empty() && named.empty()) return all;
  return {RandomElement(jointed.empty() ? named : jointed)};
}

void AnubisPortalExplosion::TakeHold() {
  float lift = 0;
  for (const Ref<Body>& body : ChooseBodies()) {
    Vector2 from = body->Position() + Vector2{0, 1};
    puledBodies.push_back({body, from, from});
    // The largest lift that any body needs is given to all of them, so they keep their places
    // relative to each other. With the root at height 10 and a body at 6, the path starts at 7 and
    // the lift is 3. A body already high enough adds nothing, as lift starts at 0.
    lift = std::max(lift, rootPosition->transform.Position().y - from.y);
    // Kinematic, so that gravity and forces do not disturb the lift, which sets positions
    // directly.
    body->SetKind(BodyKind::Kinematic);
    body->Stop();
  }
  for (Pulled& one : puledBodies) one.to.y += lift;
}

Routine AnubisPortalExplosion::Open() {
  // A second Explode in the same use does nothing.
  if (currentState != State::Disabled) co_return;
  currentState = State::Opening;
  scaling = ScaleTo(transform, initialLocalScale, openingDuration);
  SoundsManager::PlaySound(openPortalSoundName, {.volume = openPortalSoundVolume});
  co_await Seconds(settings.effectorEnablingDelay);

  destroyTrigger->SetEnabled(true);
  currentState = State::Working;
  // The pull works by force, which moves only dynamic bodies.
  for (const Pulled& one : puledBodies)
    if (one.body) one.body->SetKind(BodyKind::Dynamic);
  deactivator = StartRoutine(CloseWhenTimeIsUp());
}

Routine AnubisPortalExplosion::CloseWhenTimeIsUp() {
  co_await WorkingTime();
  Close();
}

void AnubisPortalExplosion::OnPhysicsStep() {
  if ((currentState != State::Opening && currentState != State::Working) || !character || puledBodies.empty()) return;
  if (currentState == State::Opening) timer += Time::step;
  bool isAnyOnItsWay = false;
  // The |= does not short-circuit, so every body is drawn in each step, even after one is known to
  // be on its way.
  for (const Pulled& one : puledBodies) isAnyOnItsWay |= Draw(one);
  if (isAnyOnItsWay) return;
  currentState = State::Closing;
  CloseSoon();
}

bool AnubisPortalExplosion::Draw(const Pulled& one) {
  if (!one.body || !one.body->object.IsActive()) return false;
  Vector2 away = one.body->Position() - Vector2(topPosition->transform.Position());
  // A squared length of 0.25 means within 0.5 of the mouth. Arrival is reported by a direct call,
  // so it does not depend on the physics engine noticing the contact.
  if (Ref<Collider> collider = one.body->Get<Collider>(); collider && away.SquaredLength() <= 0.25f) {
    OnTriggerEnter(*collider);
    return false;
  }
  // While opening, the timer sets the place on the path: 0.1 s into a delay of 0.4 s is a quarter
  // of the way. Later the negative pullVelocity turns the direction towards the mouth, and the
  // factor of mass gives light and heavy bodies the same acceleration.
  if (currentState == State::Opening)
    one.body->transform.SetPosition(Lerp(one.from, one.to, InverseLerp(0, settings.effectorEnablingDelay, timer)));
  else
    one.body->ApplyForce(away.Normalized() * pullVelocity * one.body->Mass());
  return true;
}

void AnubisPortalExplosion::OnTriggerEnter(Collider& other) {
  if (currentState == State::Disabled || !character || !other.object.HasTag(::Tags::CharacterPart)) return;
  auto limb = other.Get<Character::CharacterPart>();
  if (!limb || limb->CharacterController() != character) return;
  if (character->IsKilled()) other.object.SetActive(false);
  // Each limb of a killed victim is hidden as it comes in, but only the first one schedules the
  // end of the whole character.
  if (std::exchange(characterDetected, true)) return;
  // The lambda holds its own reference, because the character field is cleared when the portal is
  // reused.
  InvokeDelayed(character, deactivatingDelay, [victim = character] { victim->object.SetActive(false); });
  CloseSoon();
}

void AnubisPortalExplosion::CloseSoon() {
  // Several paths lead here in one use; the first one sets the time.
  if (autodeactivator) return;
  autodeactivator = InvokeDelayed(this, deactivatingDelay, [this] {
    destroyTrigger->SetEnabled(false);
    Close();
  });
}

void AnubisPortalExplosion::Close() {
  currentState = State::Closing;
  // Whichever way of closing comes first cancels the other.
  StopAndNullify(deactivator);
  StopAndNullify(autodeactivator);
  scaling.Kill();
  scaling = ScaleTo(transform, 0, openingDuration).Owner(this).OnEnd([this] { Remove(); });
}

}  // namespace Logic::Projectile::Extensions
