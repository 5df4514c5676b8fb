/*
 * Throws the pieces of a broken part apart from their common middle, and adds chips and a sound
 * chosen by material. The enum's names serve as names of templates and sounds, so a new material
 * needs assets that match.
 */
#include "game/combat/debris/BreakEffect.h"

#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/sound/SoundsManager.h"
#include "runtime/content/Content.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"

static Ref<SceneObject> ChipsOf(const std::string& material) {
  return Content::LoadTemplate("Effects/Break/" + material);
}

void BreakEffect::Prepare() {
  for (const EnumNames::Entry& material : NamesOf(WeaponPartMaterial{}).entries) ChipsOf(material.name);
}

void BreakEffect::Play(WeaponPartMaterial material, const std::vector<Ref<WeaponDebrisParticle>>& pieces) const {
  std::vector<Vector3> places;
  for (const Ref<WeaponDebrisParticle>& piece : pieces)
    if (piece) places.push_back(piece->transform.Position());
  // Without a single piece left, the chips appear at the component's own place.
  Vector2 middle = places.empty() ? Vector2(transform.Position()) : Rect::Around(places).Center();

  for (const Ref<WeaponDebrisParticle>& piece : pieces) {
    if (!piece) continue;
    Vector2 outwards = (Vector2(piece->transform.Position()) - middle).Normalized();
    // The upward 1.1 outweighs the other two parts, so pieces leap up. At a leap of 9, a piece
    // straight to the right gets (5.4, 9.9) before the random share.
    piece->Get<Body>()->SetVelocity((outwards * 0.6f + Random::Shared().InsideUnitCircle() * 0.4f + Vector2{0, 1.1f}) *
                                    leap);
  }
  // An effect of its own may be a boss's end, whose last smoke takes its time.
  ObjectPools::WithInit(effect ? effect : ChipsOf(ToText(material)))
      .WithPosition(middle)
      .WithAutoReturn(effect ? 4.5f : 2, false)
      .GetOrCreate();
  // Wood is heard from its part.
  if (material != WeaponPartMaterial::Wood)
    SoundsManager::PlaySound(ToText(material) + "Broke", {.maxAmountOnScene = 1});
}
