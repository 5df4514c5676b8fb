#pragma once
#include "runtime/canvas/controls/Dropdown.h"

// A dropdown that tells when its list comes and goes.
class CustomDropDown : public Dropdown {
  FIELDS(CustomDropDown, Dropdown)

 public:
  Event<> Opened, Closed;

  bool IsShown() const;

 protected:
  Ref<SceneObject> CreateList() override;
  void DestroyList(Ref<SceneObject> shown) override;

 private:
  Ref<SceneObject> cachedDropdown;
};
