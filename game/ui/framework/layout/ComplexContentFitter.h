#pragma once
#include "runtime/object/SceneObject.h"

class SizeFitter;

// Has all size fitters below it measure anew, the deepest first.
class ComplexContentFitter : public Component {
 public:
  FIELDS(ComplexContentFitter, Component)

  void Initialize();
  void UpdateFittersSize();

  void OnEnabled() override;

 private:
  void Collect(const Transform& parent, int level);

  std::multimap<int, Ref<SizeFitter>, std::greater<>> fitters;  // by depth
};
