/*
 * Blows up a boss's wreck and can undo what that changed, so that the same boss can appear again.
 * Initialize comes first: it takes the parts and the owner, and saves the blast's place and the
 * layers of shapes and pictures. DoEffect then bursts parts, moves the rest out of the way, and
 * frees and shows the blast for a short time. Restore puts the saved values back and hides the
 * blast.
 */
#include "game/enemies/bosses/tanks/DestroyedUnitExplosion.h"

#include "game/combat/effects/EffectData.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "runtime/graphics/renderers/Renderer.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Weapon {

void DestroyedUnitExplosion::Initialize(Ref<Component> owner, const std::vector<Ref<WeaponPart>>& parts) {
  holder = owner;
  weaponParts = parts;
  effector->SetActive(false);
  // The values are saved once. After a blast the effector has no parent and the layers are
  // changed, and saving those would make Restore useless.
  if (cache) return;

  Ref<Transform> blast = effector->transform;
  cache.emplace();
  // The position and rotation that follow are local, so they give the old place only under this
  // parent.
  cache->CacheValue(Ref<Transform>(blast->Parent()), [blast](Ref<Transform> parent) { blast->SetParent(parent); });
  cache->CacheValue(blast->LocalPosition(), [blast](Vector3 place) { blast->SetLocalPosition(place); });
  cache->CacheValue(blast->LocalRotation(), [blast](Quaternion turn) { blast->SetLocalRotation(turn); });
  for (const Ref<SceneObject>& shape : SolidShapes())
    cache->CacheValue(shape->Layer(), [shape](int layer) { shape->SetLayer(layer); });
  for (const Ref<Renderer>& picture : Pictures())
    cache->CacheValue(picture->sortingLayer, [picture](SortingLayerName layer) {
      if (picture) picture->sortingLayer = layer;
    });
}

void DestroyedUnitExplosion::Restore() {
  if (cache) cache->Restore();
  effector->SetActive(false);
}

void DestroyedUnitExplosion::DoEffect() {
  BurstHalfOfTheParts();
  // The other half lies on the road, and a tank that drove up a whole wheel would be thrown on its back. So it drives
  // past, before the wreck, which else would hide it.
  for (const Ref<SceneObject>& shape : SolidShapes()) shape->SetLayer(Layers::Number("PartLayer 2"));
  for (const Ref<Renderer>& picture : Pictures())
    if (picture->sortingLayer == "CatapultPart") picture->sortingLayer = "Tower";

  // The part that carried it may be gone.
  Transform& blast = effector->transform;
  blast.SetParent(nullptr);
  effector->SetActive(true);
  // The delay runs on the holder, as this class is no component itself.
  InvokeDelayed(holder, effectorDuration, [this] { effector->SetActive(false); });

  if (explosionFx)
    explosionFx->BuilderAutoReturned(5)
        .WithPosition(blast.Position())
        .WithRotation(blast.Rotation())
        .WithLossyScale(blast.WorldScale())
        .GetOrCreate();
  SoundsManager::PlaySound(explosionSfx);
}

void DestroyedUnitExplosion::BurstHalfOfTheParts() {
  auto whole = Where(weaponParts, [](const auto& part) { return part && !part->IsDestroyed(); });
  Shuffle(whole);
  // Half of all parts, not of the whole ones: of 9 parts with 6 whole, 4 burst; with 3 whole, all
  // 3 do.
  whole.resize(std::min(whole.size(), weaponParts.size() / 2));
  for (const Ref<WeaponPart>& part : whole) part->PartDestroyed(false);
}

std::vector<Ref<SceneObject>> DestroyedUnitExplosion::SolidShapes() const {
  std::vector<Ref<SceneObject>> shapes;
  for (const Ref<WeaponPart>& part : weaponParts)
    for (const Ref<Collider>& collider : part->GetAllBelow<Collider>(Inactive::Include))
      if (!collider->IsTrigger() && collider->GetBody() == part->Get<Body>()) shapes.push_back(&collider->object);
  return shapes;
}

std::vector<Ref<Renderer>> DestroyedUnitExplosion::Pictures() const {
  std::vector<Ref<Renderer>> pictures;
  for (const Ref<WeaponPart>& part : weaponParts)
    for (const Ref<Renderer>& picture : part->GetAllBelow<Renderer>(Inactive::Include)) pictures.push_back(picture);
  return pictures;
}

}  // namespace Logic::Weapon
