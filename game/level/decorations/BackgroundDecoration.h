#pragma once
#include "game/data/customization/DecorationTheme.h"
#include "game/level/decorations/ScaleCalculation.h"
#include "runtime/object/SceneObject.h"

class DecorationModule;

namespace Decoration {

class BackgroundDecorationItem;

// The scenery of one theme. Its extra things appear once every place holds a bought one.
class BackgroundDecoration : public Component {
 public:
  DecorationTheme theme = DecorationTheme::None;
  ScaleCalculation calculation;
  std::vector<Ref<BackgroundDecorationItem>> items, extraItems;
  FIELDS(BackgroundDecoration, Component, theme, calculation, items, extraItems)

  void PreviewItem(DecorationThemeSlot slot, DecorationItemId itemId, bool isSelected);
  void EnableHighlight(DecorationThemeSlot slot, DecorationItemId itemId, bool isSelected);
  void ClearPreview();
  void ClearPreview(DecorationItemId itemId);

  void OnCreated() override;
  void OnStart() override;

 private:
  Ref<DecorationModule> module;
};

}  // namespace Decoration
