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

}  // namespace IngameDebug
