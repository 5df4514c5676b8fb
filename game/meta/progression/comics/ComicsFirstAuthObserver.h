#pragma once
#include "runtime/object/Component.h"

class Hashtable;
class UIComics;

// Ends the opening comic when a sign-in has brought a saved game or its reward.
class ComicsFirstAuthObserver : public Component {
  FIELDS(ComicsFirstAuthObserver, Component)

 public:
  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void LeaveOpening(const Hashtable&);

  Ref<UIComics> uiComics;
};
