#include "runtime/graphics/Texture.h"

#include <GLES3/gl3.h>

#include "runtime/graphics/DrawingCosts.h"
#include "runtime/graphics/Window.h"
#include "runtime/input/Screen.h"

namespace {
int textureCount = 0;
size_t textureBytes = 0;

// Textures are made and changed on a unit from which nothing is shown: others may be in place already for the next draw
// call.
void BindForWork(unsigned name) {
  glActiveTexture(GL_TEXTURE15);
  glBindTexture(GL_TEXTURE_2D, name);
}

std::vector<std::unique_ptr<Texture>>& Retired() {
  static auto* retired = new std::vector<std::unique_ptr<Texture>>();
  return *retired;
}
}  // namespace

void Texture::Retire(std::unique_ptr<Texture> texture) { Retired().push_back(std::move(texture)); }
void Texture::DropRetired() { Retired().clear(); }
int Texture::Count() { return textureCount; }
size_t Texture::Bytes() { return textureBytes; }

Texture::Texture(int width, int height, std::vector<uint8_t> pixels, Format format, bool repeats)
    : width(width), height(height), format(format), repeats(repeats), pixels(std::move(pixels)) {
  textureCount++;
}

Texture::~Texture() {
  textureCount--;
  if (!name) return;
  textureBytes -= bytes + levelBytes;
  DrawingCosts::Driving driving;
  glDeleteTextures(1, &name);
  if (frame) glDeleteFramebuffers(1, &frame);
  if (stencil) glDeleteRenderbuffers(1, &stencil);
}

unsigned Texture::Name() {
  if (!name) Create();
  if (!hasLevels || !levelsDue) return name;
  DrawingCosts::Driving driving;
  BindForWork(name);
  // The nearest level and not a blend of two: drawings are made at the size in which they are shown, and are to stay
  // sharp.
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_NEAREST);
  glGenerateMipmap(GL_TEXTURE_2D);
  // A driver that only simulates a card works at each apart, and would hold on to the pictures of many long after they
  // are gone.
  if (Window::IsFrameUnseen()) glFinish();
  textureBytes += bytes / 3 - std::exchange(levelBytes, bytes / 3);
  levelsDue = false;
  return name;
}

void Texture::Create() {
  DrawingCosts::Driving driving;
  bool colour = format == Format::Colour;
  bool isTarget = pixels.empty();
  glGenTextures(1, &name);
  BindForWork(name);
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  // First, or the driver keeps room for smaller levels.
  for (unsigned filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER})
    glTexParameteri(GL_TEXTURE_2D, filter, GL_LINEAR);
  glTexImage2D(GL_TEXTURE_2D, 0, colour ? GL_RGBA8 : GL_R8, width, height, 0, colour ? GL_RGBA : GL_RED,
               GL_UNSIGNED_BYTE, isTarget ? nullptr : pixels.data());
  for (unsigned axis : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
    glTexParameteri(GL_TEXTURE_2D, axis, repeats ? GL_REPEAT : GL_CLAMP_TO_EDGE);
  levelsDue = !isTarget;
  bytes = static_cast<size_t>(width * height) * (colour ? 4 : 1);
  textureBytes += bytes;
  std::vector<uint8_t>().swap(pixels);  // an empty one that is assigned keeps the room
}

void Texture::Write(int x, int y, int partWidth, int partHeight, const uint8_t* part) {
  if (!name) Create();
  DrawingCosts::Driving driving;
  BindForWork(name);
  glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
  glTexSubImage2D(GL_TEXTURE_2D, 0, x, y, partWidth, partHeight, format == Format::Colour ? GL_RGBA : GL_RED,
                  GL_UNSIGNED_BYTE, part);
  levelsDue = true;
}

void Texture::BindAsTarget() {
  DrawingCosts::Driving driving;
  if (!frame) {
    unsigned texture = Name();
    glGenFramebuffers(1, &frame);
    glGenRenderbuffers(1, &stencil);
    glBindRenderbuffer(GL_RENDERBUFFER, stencil);
    glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH24_STENCIL8, width, height);
    glBindFramebuffer(GL_FRAMEBUFFER, frame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_RENDERBUFFER, stencil);
  }
  glBindFramebuffer(GL_FRAMEBUFFER, frame);
  glViewport(0, 0, width, height);
}

void Texture::BindScreen() {
  DrawingCosts::Driving driving;
  glBindFramebuffer(GL_FRAMEBUFFER, 0);
  glViewport(0, 0, Screen::width, Screen::height);
}
