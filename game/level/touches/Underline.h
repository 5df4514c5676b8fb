#pragma once
#include "runtime/object/Component.h"

class Image;
class Sprite;

// Draws a line under some letters of its object's text.
class Underline : public Component {
 public:
  int underlineStart = 0, underlineEnd = 0;
  Ref<Sprite> imageSprite;
  FIELDS(Underline, Component, underlineStart, underlineEnd, imageSprite)

  void OnStart() override;
  void OnFrame() override;

 private:
  Ref<Image> line;
};
