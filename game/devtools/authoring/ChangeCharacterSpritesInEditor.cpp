/*
 * Gives the parts of a linked character new pictures from one atlas. The operation loads the atlas
 * by its path, then picks a sprite for each part by adding the linker's start index to the part's
 * own.
 */
#include "game/characters/looks/CharacterLinker.h"
#include "game/characters/looks/CharacterLinkerPart.h"
#include "game/devtools/authoring/SpritePieces.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Component.h"

// Dresses a stickman in the sprites of a drawing.
class ChangeCharacterSpritesInEditor : public Component {
 public:
  std::string atlasPath;
  Ref<Logic::Character::CharacterLinker> linker;
  FIELDS(ChangeCharacterSpritesInEditor, Component, atlasPath, linker)

  void ReplaceSprites();
  OPERATIONS(Component, ReplaceSprites)
};

void ChangeCharacterSpritesInEditor::ReplaceSprites() {
  std::vector<Ref<Sprite>> sprites = SpritePieces::OfAtlas(atlasPath);
  // With startIndex 10, a part whose specialIndex is 3 takes sprite 13. An index past the end of
  // the atlas makes at() throw.
  for (const auto& part : linker->parts) part->sprite->sprite = sprites.at(part->specialIndex + linker->startIndex);
}
