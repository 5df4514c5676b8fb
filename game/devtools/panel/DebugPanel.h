#pragma once
#include "runtime/object/SceneObject.h"

class Image;
class Text;

namespace IngameDebug {

// A read-out with a title.
class DebugPanel : public Component {
 public:
  Ref<Text> titleText, infoText;
  FIELDS(DebugPanel, Component, titleText, infoText)

  virtual void ActivatePanel();
  virtual void DeactivatePanel();
  void OnCreated() override;

 protected:
  Ref<Image> panelImage;
};

// Room for the state of three cheats.
class CheatsInfoPanel : public DebugPanel {
 public:
  Ref<Text> playerGM, enemyGM, enemySpawn;
  FIELDS(CheatsInfoPanel, DebugPanel, playerGM, enemyGM, enemySpawn)
};

// Room for a figure of memory.
class MemoryInfoPanel : public DebugPanel {
 public:
  Ref<Text> memoryText;
  FIELDS(MemoryInfoPanel, DebugPanel, memoryText)
};

}  // namespace IngameDebug
