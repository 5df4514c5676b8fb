#pragma once
#include "runtime/canvas/Touchables.h"
#include "runtime/object/Event.h"

// Tells which link of its object's text is clicked: "<link=terms>Terms of use</link>".
class LinkClickEventHandler : public Component, public IClickable {
 public:
  FIELDS(LinkClickEventHandler, Component)

  Event<const std::string&> LinkClicked;

  void OnCreated() override;
  void OnClick(const Finger& finger) override;
};
