#pragma once
#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

class Material;

// A program of the graphics card. Its file in content/Shaders says only how a look differs from the standard one: it
// defines vec4 Shade(vec4 look), colours with their alpha multiplied in. The values of a material are vec4 there, its
// pictures sampler2D.
class Shader {
 public:
  // Textures that one draw call can show. Each costs time at every pixel where the card is only simulated, as in the
  // tests.
  static constexpr int Slots = 8;

  // Made when it is first used. One that can't be read is reported, and the standard one stands in.
  static Shader& Get(const std::string& name);
  explicit Shader(const std::string& name);

  void Use(const Material* material);
  int Place(const std::string& value);

 private:
  unsigned program = 0;
  std::unordered_map<std::string, int> places;
  std::vector<int> given;  // the places that the last material filled
};
