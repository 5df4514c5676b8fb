#pragma once
#include <memory>

#include "runtime/graphics/SortingLayers.h"
#include "runtime/object/Component.h"

class Material;
class Texture;

// Stands beside a camera, whose picture then reaches the screen through it. Canvases, and all from a sorting layer on,
// are drawn afterwards as they are.
class ImageEffect : public Component {
 public:
  SortingLayerName firstUntouchedLayer = "UI";
  FIELDS(ImageEffect, Component, firstUntouchedLayer)

  virtual bool IsReady() const = 0;
  // Has to fill the screen.
  virtual void Show(Texture& image) = 0;

 protected:
  // The material's shader gets the image as its look, and the second texture under this name.
  static void FillScreen(Texture& image, Material& material, const std::string& name, Texture& second);

 private:
  friend class Drawing;
  Texture& Image();  // as large as the screen
  std::shared_ptr<Texture> cameraImage;
};
