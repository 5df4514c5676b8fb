/*
 * Rebuilds the debris of a weapon from its parts and an atlas. The steps depend on their order:
 * empty holders are made from the parts, sorted by number, filled with the pieces whose names
 * match, and linked back to the parts last. Names are the only tie between a part, its holder and
 * its pieces.
 */
#include "game/devtools/authoring/WeaponDebrisCreator.h"

#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/part/WeaponPart.h"
#include "game/devtools/authoring/SpritePieces.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/text/Format.h"

void WeaponDebrisCreator::CreateDebris() {
  DuplicateCatapultHolder();
  SortDestroyedDebris();
  std::vector<Ref<Sprite>> sprites = SpritePieces::OfAtlas(weaponAtlasPath);
  // The holders are already new here, but without sprites they get no WeaponDebris and no part is
  // linked.
  if (sprites.empty()) return;
  for (int i = 0; i < std::ssize(sprites); i++) {
    SceneObject& piece = SpritePieces::Make(sprites[i], nullptr, 100, 2, "DestroyedCatapultPart");
    piece.Add<WeaponDebrisParticle>().debrisIndex = i;
    piece.transform.SetParent(HolderOf(piece.Name()), false);
  }
  // Runs once all pieces are hung, so that FillParticleArray meets complete holders.
  for (const Ref<Transform>& holder : DestroyedHolder->Children())
    holder->object.Add<WeaponDebris>().FillParticleArray();
  FillDestroyedPart();
}

void WeaponDebrisCreator::DuplicateCatapultHolder() {
  for (const Ref<Transform>& old : DestroyedHolder->Children()) {
    old->SetParent(nullptr);  // it lives to the end of the frame, and the next steps must not meet it
    Destroy(Ref<SceneObject>(old->object));
  }
  for (const Ref<Transform>& part : CatapultHolder->Children()) MarkPlaceOf(*part);
}

void WeaponDebrisCreator::SortDestroyedDebris() {
  std::vector<Ref<Transform>> holders = DestroyedHolder->Children();
  // Sorting by number puts "2" before "10", which sorting by text would not. Names that give no
  // number count as 0, and equal ones keep their order.
  std::ranges::stable_sort(holders, {},
                           [](const Ref<Transform>& holder) { return ParseInt(holder->Name()).value_or(0); });
  for (int i = 0; i < std::ssize(holders); i++) holders[i]->SetSiblingIndex(i);
}

void WeaponDebrisCreator::FillDestroyedPart() {
  for (const Ref<WeaponPart>& part : CatapultHolder->GetAllBelow<WeaponPart>(Inactive::Include))
    if (Ref<Transform> holder = DestroyedHolder->Find(part->Name())) part->destroyedPart = holder->Get<WeaponDebris>();
}

// An empty object for it and for each part below it. What is no part ends the search.
void WeaponDebrisCreator::MarkPlaceOf(Transform& part) {
  if (!part.Get<WeaponPart>()) return;
  // The holders of nested parts all end up side by side below DestroyedHolder, not nested as the
  // parts are.
  for (const Ref<Transform>& child : part.Children()) MarkPlaceOf(*child);
  Transform& holder = SceneObject::Create(part.Name()).transform;
  holder.SetPosition(part.Position());
  holder.SetRotation(part.Rotation());
  // The world scale can serve as the local one because the holder has no parent yet.
  holder.SetLocalScale(part.WorldScale());
  holder.SetParent(DestroyedHolder);
}

// The longest name wins: "12_1" begins with "1" too.
Ref<Transform> WeaponDebrisCreator::HolderOf(const std::string& pieceName) const {
  Ref<Transform> best;
  for (const Ref<Transform>& holder : DestroyedHolder->Children()) {
    const std::string& name = holder->Name();
    // A piece named exactly like a holder does not match it. If nothing matches, the result is
    // null and the piece stays without a parent.
    if (pieceName != name && pieceName.starts_with(name) && (!best || name.size() >= best->Name().size()))
      best = holder;
  }
  return best;
}
