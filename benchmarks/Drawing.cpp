#include "runtime/graphics/Drawing.h"

#include <benchmark/benchmark.h>

#include <fstream>

#include "benchmarks/NewGame.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/Window.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"
#include "tests/storage/TemporaryFolder.h"

namespace {
std::string Picture(const std::filesystem::path& path) {
  Window::Picture(path);
  Loop::Frame(1 / 60.0f);
  std::ifstream file(path, std::ios::binary);
  return {std::istreambuf_iterator<char>(file), {}};
}

// 2,000 sprites that overlap, of three pictures that alternate in the drawing order. Drawn one by one they give the
// same picture.
double CallsForAlternatingPictures() {
  constexpr int count = 2000;
  const char* names[] = {"Projectiles/Stone", "Effects/Star", "Effects/Coin"};
  TemporaryFolder folder;
  Scenes::MakeEmpty("Benchmark");
  Camera& camera = SceneObject::Create("Camera").Add<Camera>();
  camera.size = 22.5f;
  std::vector<SpriteRenderer*> sprites;
  for (int i = 0; i < count; i++) {
    SceneObject& object = SceneObject::Create("Sprite");
    object.transform.SetPosition(
        {static_cast<float>(i * 37 % 780) / 10 - 39, static_cast<float>(i * 91 % 430) / 10 - 21.5f});
    sprites.push_back(&object.Add<SpriteRenderer>());
    sprites.back()->sprite = Content::Load<Sprite>(names[i % 3]);
    sprites.back()->order = i;
  }
  std::string together = Picture(folder.path / "together.png");
  int calls = Drawing::DrawCalls();

  // A material of its own keeps a sprite from sharing a call.
  for (SpriteRenderer* sprite : sprites) sprite->OwnMaterial();
  std::string alone = Picture(folder.path / "alone.png");
  if (Drawing::DrawCalls() < count) throw std::runtime_error("the sprites were not drawn one by one");
  if (alone != together) throw std::runtime_error("the picture differs from that of single sprites");
  return calls;
}

// In a process of its own: one that is forked after the graphics driver has started its threads hangs when it draws.
void DrawCallsForAlternatingPictures(benchmark::State& state) {
  NewGame::Report(state, NewGame::Measure<double>(&CallsForAlternatingPictures), 10);
}
BENCHMARK(DrawCallsForAlternatingPictures)->Iterations(1);
}  // namespace
