#include "game/combat/debris/WeaponDebris.h"

#include "game/combat/debris/WeaponDebrisParticle.h"

void WeaponDebris::InitPart(int orderInLayer, WeaponPartMaterial partMaterial, WeaponPart& part) {
  parentPart = part;
  if (particleList.empty()) particleList = GetAllBelow<WeaponDebrisParticle>(Inactive::Include);
  for (const Ref<WeaponDebrisParticle>& piece : particleList) piece->InitParticle(orderInLayer, partMaterial);
  object.SetActive(false);
}

void WeaponDebris::ActivateDebris(Ref<Transform> partTransform, bool allInactive) {
  if (partTransform) {
    transform.SetPosition(partTransform->Position());
    transform.SetRotation(partTransform->Rotation());
  }
  object.SetActive(true);
  for (const Ref<WeaponDebrisParticle>& piece : particleList) {
    if (!piece) continue;
    piece->ActivateParticle(allInactive, isRotationAllowed);
    if (parentPart && parentPart->GetWeaponSide() == GameSide::AI) piece->Tags().Add("Enemy");
  }
}

void WeaponDebris::ForceDeactivate() {
  for (const Ref<WeaponDebrisParticle>& piece : particleList)
    if (piece) piece->ForceDeactivate();
  object.SetActive(false);
}
