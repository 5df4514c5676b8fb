#include <SDL_image.h>
#include <gtest/gtest.h>

#include <filesystem>

#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/Image.h"
#include "runtime/canvas/Raycaster.h"
#include "runtime/canvas/RectMask.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/Window.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"

namespace {
constexpr Color red{1, 0, 0, 1}, green{0, 1, 0, 1}, blue{0, 0, 1, 1};

Image& AddImage(const std::string& name, Transform& parent, Vector2 place, Vector2 size, const Color& color) {
  RectTransform& rect = RectTransform::Create(name, parent);
  rect.SetPlace(place);
  rect.SetSize(size);
  Image& image = rect.object.Add<Image>();
  image.color = color;
  return image;
}

// The next frame, as it is seen.
class Shot {
 public:
  Shot() {
    std::string file = std::filesystem::temp_directory_path() / "canvas-look.png";
    Window::Picture(file);
    Loop::Frame(1 / 60.0f);
    SDL_Surface* loaded = IMG_Load(file.c_str());
    if (!loaded) return;
    picture = SDL_ConvertSurfaceFormat(loaded, SDL_PIXELFORMAT_RGBA32, 0);
    SDL_FreeSurface(loaded);
    std::filesystem::remove(file);
  }
  ~Shot() { SDL_FreeSurface(picture); }
  // The name of the colour at a pixel from the lower left corner.
  std::string At(int x, int y) const {
    if (!picture) return "no picture";
    const auto* pixel = static_cast<const uint8_t*>(picture->pixels) + (picture->h - 1 - y) * picture->pitch + x * 4;
    return std::string(pixel[0] > 128 ? "red" : "") + (pixel[1] > 128 ? "green" : "") + (pixel[2] > 128 ? "blue" : "");
  }

 private:
  SDL_Surface* picture = nullptr;
};
}  // namespace

// Through the camera that looks from behind, over the whole screen, nested, masked and half filled: a touch has to reach what is seen.
TEST(CanvasLook, ShowsOnTopWhatATouchReaches) {
  Scenes::MakeEmpty("Test");
  SceneObject& eye = SceneObject::Create("camera");
  eye.SetTag("MainCamera");
  eye.transform.SetPosition({30, 20, 100});
  eye.transform.SetAngles({0, 180, 0});
  Camera& camera = eye.Add<Camera>();
  camera.background = Color::Black;

  RectTransform& world = RectTransform::Create("world");
  world.object.Add<Canvas>().mode = CanvasMode::Camera;
  world.object.Add<Raycaster>();
  Image& back = AddImage("back", world, {-400, 0}, {400, 400}, red);
  RectTransform& mask = RectTransform::Create("mask", back.rect);
  mask.SetSize({100, 100});
  mask.object.Add<RectMask>();
  AddImage("masked", mask, {50, 0}, {200, 200}, green);

  RectTransform& over = RectTransform::Create("over");
  over.object.Add<Canvas>();
  over.object.Add<Raycaster>();
  Image& half = AddImage("half", over, {-400, -150}, {400, 60}, blue);
  half.style = ImageStyle::Filled;
  half.fill = 0.5f;
  Image& hidden = AddImage("hidden", over, {400, 0}, {100, 100}, green);
  hidden.color.a = 0;

  struct Case {
    int x, y;
    const char *color, *touched;
  };
  const Case cases[] = {{250, 600, "red", "back"},  {390, 450, "green", "masked"}, {460, 450, "red", "back"},
                        {300, 300, "blue", "half"}, {1200, 450, "", "hidden"},     {800, 800, "", ""}};
  Shot shot;
  for (const Case& each : cases) {
    EXPECT_EQ(shot.At(each.x, each.y), each.color) << each.x << ", " << each.y;
    std::vector<Ref<Graphic>> hits = Touchables::At({static_cast<float>(each.x), static_cast<float>(each.y)});
    EXPECT_EQ(hits.empty() ? "" : hits.front()->Name(), each.touched) << each.x << ", " << each.y;
  }
  EXPECT_EQ(shot.At(500, 300), "red") << "the empty half of the filled image";
}
