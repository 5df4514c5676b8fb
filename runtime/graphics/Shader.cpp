/*
 * Builds, caches and feeds the programs of the graphics card. Get makes one per name, from common
 * sources with the shader's own fragment code behind them. Use then makes it current and fills its
 * uniforms from a material. Uniforms stay in a program between uses, so Use first clears what the
 * previous material left there.
 */
#include "runtime/graphics/Shader.h"

#include <GLES3/gl3.h>

#include <cmath>
#include <filesystem>
#include <fstream>
#include <sstream>

#include "runtime/Log.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/DrawingCosts.h"
#include "runtime/graphics/Material.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/Texture.h"
#include "runtime/time/Time.h"

namespace {
std::string ReadShader(const std::string& name) {
  std::ifstream file(Content::Folder() / "Shaders" / name);
  if (!file) throw ContentError("there is no shader '" + name + "'");
  std::ostringstream text;
  text << file.rdbuf();
  return text.str();
}

void Attach(unsigned program, unsigned kind, const std::string& name, const std::string& text) {
  unsigned shader = glCreateShader(kind);
  const char* source = text.c_str();
  glShaderSource(shader, 1, &source, nullptr);
  glCompileShader(shader);
  int compiled = 0;
  glGetShaderiv(shader, GL_COMPILE_STATUS, &compiled);
  if (!compiled) {
    char reason[1024] = "";
    glGetShaderInfoLog(shader, sizeof reason, nullptr, reason);
    throw ContentError("shader '" + name + "': " + reason);
  }
  // An attached shader is merely marked by the deletion, and goes when the program does.
  glAttachShader(program, shader);
  glDeleteShader(shader);
}
}  // namespace

// A failed name keeps the standard shader in its own entry, so it isn't compiled again at each
// request. "Standard" itself has no substitute: its error goes to the caller.
Shader& Shader::Get(const std::string& name) {
  static std::unordered_map<std::string, std::shared_ptr<Shader>> shaders;
  std::shared_ptr<Shader>& shader = shaders[name];
  if (shader) return *shader;
  if (name == "Standard")
    shader = std::make_shared<Shader>(name);
  else if (!Guarded("shader", [&] { shader = std::make_shared<Shader>(name); })) {
    Get("Standard");
    shader = shaders["Standard"];
  }
  return *shader;
}

Shader::Shader(const std::string& name) : program(glCreateProgram()) {
  DrawingCosts::Driving driving;
  Attach(program, GL_VERTEX_SHADER, name, ReadShader("All.vert"));
  // The line numbers of messages are those of the shader's own file.
  Attach(program, GL_FRAGMENT_SHADER, name, ReadShader("All.frag") + "\n#line 1\n" + ReadShader(name + ".frag"));
  glLinkProgram(program);
  int linked = 0;
  glGetProgramiv(program, GL_LINK_STATUS, &linked);
  if (!linked) throw ContentError("shader '" + name + "' can't be linked");
  glUseProgram(program);
  // Sampler i reads texture unit i for good. Uniforms go to the program in use, hence glUseProgram
  // before this.
  for (int i = 0; i < Slots; i++) glUniform1i(Place("pictures[" + std::to_string(i) + "]"), i);
}

// A name that the program doesn't use is kept as -1, which glUniform ignores.
int Shader::Place(const std::string& value) {
  auto known = places.find(value);
  if (known == places.end()) known = places.emplace(value, glGetUniformLocation(program, value.c_str())).first;
  return known->second;
}

void Shader::Use(const Material* material) {
  glUseProgram(program);
  // Wrapped at 3600, where a float still has steps of about 0.0002.
  glUniform1f(Place("time"), static_cast<float>(std::fmod(Time::game, 3600)));
  for (int place : given) glUniform4f(place, 0, 0, 0, 0);
  given.clear();
  // After the clearing, which may have zeroed it, and before the material's values, which may
  // replace it.
  glUniform4f(Place(Material::TilingAndOffset), 1, 1, 0, 0);
  if (!material) return;
  for (const Material::Value& each : material->values)
    glUniform4fv(given.emplace_back(Place(each.name)), 1, &each.value.x);
  // Units 0 to 7 are for the draw call's own textures, so the material's pictures start at 8.
  int unit = Slots;
  for (const Material::Picture& each : material->pictures) {
    if (!each.sprite) continue;
    glActiveTexture(static_cast<unsigned>(GL_TEXTURE0 + unit));
    glBindTexture(GL_TEXTURE_2D, each.sprite->PictureFor(1, true).texture->Name());
    glUniform1i(Place(each.name), unit++);
  }
}
