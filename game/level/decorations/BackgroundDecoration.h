#pragma once
#include "runtime/object/SceneObject.h"

namespace Decoration {

// Least form: the root of a theme, which has no slots to reset yet.
class BackgroundDecoration : public Component {
  FIELDS(BackgroundDecoration, Component)

 public:
  void ClearPreview() {}
};

}  // namespace Decoration
