/*
 * Switches carried gear between two states: in place with a kinematic body, or loose with a
 * dynamic one. Null pieces are skipped throughout, so a soldier may lack some of his gear. PutBack
 * readies a piece for a new life, Drop lets one go, and Scatter drops an archer's whole kit and
 * pushes him too.
 */
#include "game/characters/aiming/SoldierGear.h"

#include "game/characters/CharacterPart.h"
#include "game/characters/clothes/CharacterClothesPart.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/level/props/ObjectDisabler.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/BoxCollider.h"

namespace Logic::Character::SoldierGear {

static void SetSolid(Ref<SceneObject> piece, bool isSolid) {
  if (Ref<BoxCollider> box = piece ? piece->Get<BoxCollider>() : nullptr) box->SetEnabled(isSolid);
}

void PutBack(Ref<SceneObject> piece, bool isSolid) {
  if (!piece) return;
  // The speed left from a fall is cleared before the body turns kinematic. A piece must have a
  // body here, whereas Drop can do without one.
  piece->Get<::Body>()->Stop();
  piece->Get<::Body>()->SetKind(BodyKind::Kinematic);
  SetSolid(piece, isSolid);
  piece->SetActive(true);
}

void PutBack(CharacterBase& archer, const Pieces& arrows, Ref<SceneObject> quiver) {
  for (const Ref<SceneObject>& arrow : arrows) PutBack(arrow);
  PutBack(quiver);
  SetSolid(archer.weaponControlHolder, false);
  if (archer.weaponControlHolder) archer.weaponControlHolder->SetActive(true);
}

void ResetClothes(CharacterBase& soldier) {
  for (const Ref<CharacterPart>& part : soldier.partList)
    if (Ref<CharacterClothesPart> piece = part->Get<CharacterClothesPart>()) piece->ResetClothesPart();
}

void Drop(Ref<SceneObject> piece, Vector2 force, float torque) {
  if (!piece) return;
  piece->transform.SetParent(nullptr);
  View::ObjectDisabler::Of(*piece)->EnableClearing(-1);
  Ref<::Body> body = piece->Get<::Body>();
  // A piece without a body is still detached and marked for clearing, but gets no push.
  if (!body) return;
  body->SetKind(BodyKind::Dynamic);
  body->ApplyForce(force);
  body->ApplyTorque(torque);
}

void Scatter(CharacterBase& archer, const Pieces& arrows, Ref<SceneObject> quiver) {
  Random& random = Random::Shared();
  auto downOrLevel = [&] { return static_cast<float>(random.Range(-1, 1)); };
  // After scaling by 1000 an arrow gets a force of -500 to 500 sideways and 500 to 1000 upwards.
  for (const Ref<SceneObject>& arrow : arrows)
    Drop(arrow, Vector2{random.Range(-0.5f, 0.5f), random.Range(0.5f, 1.0f)} * 1000, 100);
  Drop(quiver, Vector2{random.Range(0.5f, 1.0f), downOrLevel()} * 1000);
  Drop(archer.weaponControlHolder, Vector2{-1, downOrLevel()} * 700);
  KnockBack(archer);

  // They turn solid once they are clear of him.
  Pieces all = arrows;
  all.insert(all.end(), {quiver, archer.weaponControlHolder});
  // The list is captured by value, because the caller's arrows may be gone when the delay ends.
  InvokeDelayed(archer, 0.5f, [all] {
    for (const Ref<SceneObject>& piece : all) SetSolid(piece, true);
  });
}

void KnockBack(CharacterBase& soldier) {
  for (const Ref<CharacterPart>& part : soldier.partList)
    if (part->Name() == "body") part->GetRigidbody()->ApplyForce({5000, 0});
}

}  // namespace Logic::Character::SoldierGear
