/*
 * Provides the texture that a camera is drawn into and draws it over the whole screen with a
 * material. The texture is replaced when the screen's size changes.
 */
#include "runtime/graphics/ImageEffect.h"

#include <GLES3/gl3.h>

#include "runtime/graphics/DrawList.h"
#include "runtime/graphics/Material.h"
#include "runtime/graphics/Shader.h"
#include "runtime/graphics/Texture.h"
#include "runtime/graphics/Window.h"
#include "runtime/input/Screen.h"

Texture& ImageEffect::Image() {
  if (!cameraImage || cameraImage->Width() != Screen::width || cameraImage->Height() != Screen::height)
    cameraImage = std::make_shared<Texture>(Screen::width, Screen::height);
  return *cameraImage;
}

void ImageEffect::FillScreen(Texture& image, Material& material, const std::string& name, Texture& second) {
  constexpr int unit = 14;  // above those of a draw call and of a material's pictures
  // Asked for before the unit is chosen, since making the texture may bind it elsewhere.
  unsigned texture = second.Name();
  glActiveTexture(GL_TEXTURE0 + unit);
  glBindTexture(GL_TEXTURE_2D, texture);
  Shader& shader = Shader::Get(material.shader);
  shader.Use(&material);
  // Stays with the shader's program until list.Draw uses it again.
  glUniform1i(shader.Place(name), unit);

  DrawStyle style;
  style.texture = &image;
  style.material = &material;
  DrawList list(1);
  // The matrix below takes 0 to -1 and 1 to 1, so this unit square covers the target.
  list.AddQuad(style, {{{{0, 0}, {0, 0}}, {{1, 0}, {1, 0}}, {{1, 1}, {1, 1}}, {{0, 1}, {0, 1}}}});
  Window::BindFrame();
  list.Draw({{2, 0}, {0, 2}, {}, {-1, -1}});
}
