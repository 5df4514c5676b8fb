#pragma once
#include <cstdint>
#include <memory>
#include <vector>

// Pixels on the graphics card. It is made there when it is first drawn, so it can be created without a surface.
class Texture {
 public:
  enum class Format { Colour, Distance };  // four bytes a pixel, with alpha multiplied in; or one byte

  // Rows go up. Without pixels it is a target to draw into. Only one that repeats may be read beyond its edges; any
  // other would show its far edge along the near one when it is drawn small.
  Texture(int width, int height, std::vector<uint8_t> pixels = {}, Format format = Format::Colour,
          bool repeats = false);
  ~Texture();
  Texture(const Texture&) = delete;
  Texture& operator=(const Texture&) = delete;

  // For one that has been replaced, but may stand in a list that is still to be drawn: it goes after the frame.
  static void Retire(std::unique_ptr<Texture> texture);
  static void DropRetired();
  static int Count();     // of all that exist
  static size_t Bytes();  // of those on the card, with their smaller levels

  // Smaller levels take a third more room, and only what is shown smaller than it is needs them. They are made once
  // this is true.
  bool hasLevels = true;

  int Width() const { return width; }
  int Height() const { return height; }

  // All of these need an open surface.
  unsigned Name();
  void Write(int x, int y, int partWidth, int partHeight, const uint8_t* part);
  void BindAsTarget();
  static void BindScreen();

 private:
  void Create();
  int width, height;
  Format format;
  bool repeats;
  std::vector<uint8_t> pixels;
  size_t bytes = 0, levelBytes = 0;
  unsigned name = 0, frame = 0, stencil = 0;
  bool levelsDue = false;
};
