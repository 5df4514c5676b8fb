/*
 * Puts a pooled piece of ice on a stickman part, chosen by the part's name, and returns it to the
 * pool on Releace. Since pieces are reused, GetOrCreate sets the placement, alpha and sorting
 * anew.
 */
#include "game/combat/frost/FrozenCharacterPart.h"

#include "game/core/pools/ObjectPools.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

Ref<FrozenCharacterPart> FrozenCharacterPart::GetOrCreate(const std::string& partName, Ref<Transform> partTransform,
                                                          Ref<SpriteRenderer> partRenderer,
                                                          const std::string& sortingLayer, int sortingOrderAdd) {
  Ref<SceneObject> prefab = Content::LoadTemplate("Frozen/Stickman/" + partName);
  if (!prefab) return nullptr;
  Ref<SceneObject> ice = ObjectPools::GetOrCreate(prefab);
  ice->transform.SetParent(partTransform);
  ice->transform.SetLocalPosition({});
  ice->transform.SetLocalAngles({});
  // Taken from the template, so the ice keeps its designed size whatever the piece went through
  // before.
  ice->transform.SetLocalScale(prefab->transform.LocalScale());

  SpriteRenderer& look = *ice->Get<SpriteRenderer>();
  look.color.a = 1;  // it may have faded with a corpse
  look.order = partRenderer->order + sortingOrderAdd;
  look.sortingLayer = partRenderer->sortingLayer == "Character" ? "FrostCharacter" : partRenderer->sortingLayer;
  // A given layer wins over the one derived above, where "Character" becomes "FrostCharacter" and
  // other layers stay.
  if (!sortingLayer.empty()) look.sortingLayer = sortingLayer;
  return ice->Get<FrozenCharacterPart>();
}

void FrozenCharacterPart::Releace() { ObjectPools::Return(Ref<SceneObject>(object)); }
