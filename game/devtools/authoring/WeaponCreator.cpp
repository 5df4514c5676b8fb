/*
 * Builds one weapon part for each sprite of an atlas, below the holder and at the sprite's own
 * place. Sorting orders come from the limits of the weapon index.
 */
#include "game/devtools/authoring/WeaponCreator.h"

#include "game/combat/part/SimpleWeaponPart.h"
#include "game/devtools/authoring/SpritePieces.h"
#include "game/devtools/trials/WeaponsFixerIdentifier.h"
#include "runtime/graphics/Sprite.h"

void WeaponCreator::CreateDebris() {
  constexpr int ordersLeftInFront = 5;
  auto [lowest, highest] = Development::WeaponsFixerIdentifier::GetSortingOrdersLimits(weaponIndex);
  std::vector<Ref<Sprite>> sprites = SpritePieces::OfAtlas(weaponAtlasPath);
  for (int i = 0; i < std::ssize(sprites); i++) {
    // With limits 90 and 100 the first piece gets 95 and the sixth 90; later ones stay at 90.
    int order = std::max(highest - ordersLeftInFront - i, lowest);
    SceneObject& piece = SpritePieces::Make(sprites[i], CatapultHolder, order, 10, "CatapultPart");
    piece.transform.SetLocalPosition(sprites[i]->Place());
    SimpleWeaponPart& part = piece.Add<SimpleWeaponPart>();
    part.componentHealth = 150;
    part.spriteIndexInAtlas = isBoss ? -1 : i;
  }
}
