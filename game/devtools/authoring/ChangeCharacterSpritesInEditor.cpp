#include "game/devtools/authoring/ChangeCharacterSpritesInEditor.h"

#include "game/characters/looks/CharacterLinker.h"
#include "game/characters/looks/CharacterLinkerPart.h"
#include "game/devtools/authoring/SpritePieces.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

void ChangeCharacterSpritesInEditor::ReplaceSprites() {
  std::vector<Ref<Sprite>> sprites = SpritePieces::OfAtlas(atlasPath);
  for (const auto& part : linker->parts) part->sprite->sprite = sprites.at(part->specialIndex + linker->startIndex);
}
