#pragma once
#include <memory>

#include "runtime/graphics/SpriteSource.h"
#include "runtime/graphics/Texture.h"
#include "runtime/graphics/Workshop.h"

// A texture made for one sharpness: so many pixels for each of the drawing's. It is made anew when the sprite is shown
// larger, or much smaller, for longer than things grow or fly by.
class SharpTexture {
 public:
  explicit SharpTexture(bool repeats);
  ~SharpTexture();
  SharpTexture(const SharpTexture&) = delete;

  // For a frame that shows it, along one side perhaps squeezed to the sharpness "least". It has no texture until the
  // first is there.
  void Show(const SpriteSource& source, float wanted, float least);
  // It may be shown some day: then it only has to be read.
  void Prepare(const SpriteSource& source, float wanted);
  // Unless one of the last frames showed it.
  void DropUnseen(int frames = 2);
  static void DropAllUnseen(int frames = 2);

  Texture* Get() const { return texture.get(); }
  const Rect& Part() const { return part; }

 private:
  struct Order;
  void Watch(float wanted);
  float NextSharpness(float wanted) const;
  void Take();

  bool repeats;
  std::unique_ptr<Texture> texture;
  float sharpness = 0, prepared = 0;
  Rect part;
  std::shared_ptr<Order> order;
  int lastShown = 0, coarseFrames = 0, spareFrames = 0;
  float most = 0;  // that the last frame wanted
};
