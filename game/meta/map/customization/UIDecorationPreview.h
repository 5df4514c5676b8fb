#pragma once
#include "game/data/customization/DecorationTheme.h"
#include "runtime/object/SceneObject.h"

class CameraBrain;
class DecorationModule;
namespace Decoration {
class BackgroundDecoration;
}

namespace UI::Customization {

// The scenery behind the list of decorations. It keeps each theme that it has shown.
class UIDecorationPreview : public Component {
 public:
  Ref<Transform> spawnPoint;
  FIELDS(UIDecorationPreview, Component, spawnPoint)

  void Prepare(Ref<DecorationModule> module);
  void SpawnEquippedTheme();
  void PreviewTheme(DecorationTheme theme);
  void PreviewItem(DecorationTheme theme, DecorationThemeSlot slot, DecorationItemId itemId, bool isSelected);
  void EnableHighlight(DecorationTheme theme, DecorationThemeSlot slot, DecorationItemId itemId, bool isSelected);
  void ClearPreview(DecorationTheme theme);
  void ClearPreview(DecorationTheme theme, DecorationItemId itemId);

  void OnDestroyed() override;

 private:
  Ref<Decoration::BackgroundDecoration> Shown(DecorationTheme theme) const;
  void ShowAsInMenu();
  bool SpawnTheme(DecorationTheme theme);

  Ref<SceneObject> previewParent;
  Ref<CameraBrain> shopView;
  Ref<DecorationModule> decorationModule;
  std::map<DecorationTheme, Ref<Decoration::BackgroundDecoration>> spawnedItems;
  DecorationTheme currentTheme = DecorationTheme::None;
};

}  // namespace UI::Customization
