/*
 * Gives graphics tests a scene whose picture they can read back as colours. The constructor puts a
 * temporary content folder and a small screen in place of the game's and remembers the old ones,
 * which the destructor sets again. A test writes and shows drawings, draws a frame and then asks
 * for colours, in this order, since there is no picture before the first frame.
 */
#pragma once
#include <SDL_image.h>
#include <gtest/gtest.h>

#include <fstream>

#include "runtime/Log.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/Window.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/input/Screen.h"
#include "runtime/object/Scene.h"
#include "runtime/time/Loop.h"
#include "tests/storage/TemporaryFolder.h"

// An empty scene that is drawn on a screen of 100 x 100 pixels, 20 of them a unit, with the middle at 0. Its drawings
// are squares of one colour, as wide as a unit: "Red", "Green", "Blue", "White".
class Stage : public testing::Test {
 protected:
  Stage()
      : content(Content::Folder()),
        screen{0, 0, static_cast<float>(Screen::width), static_cast<float>(Screen::height)} {
    // The game's sprites are not taken over, so a sprite is found only if it was written here or
    // by the test.
    std::filesystem::copy(content / "Shaders", Folder() / "Shaders", std::filesystem::copy_options::recursive);
    std::filesystem::create_directory_symlink(content / "Fonts", Folder() / "Fonts");
    std::filesystem::copy(content / "SortingLayers.json", Folder());
    std::filesystem::copy(content / "Layers.json", Folder());
    Content::SetFolder(Folder());
    for (auto [name, color] : {std::pair("Red", "#f00"), {"Green", "#0f0"}, {"Blue", "#00f"}, {"White", "#fff"}})
      Write("Sprites/" + std::string(name) + ".svg",
            R"(<svg width="20" height="20"><rect width="20" height="20" fill=")" + std::string(color) + R"("/></svg>)");
    Scenes::MakeEmpty("Stage");
    Screen::width = Screen::height = 100;
    SceneObject& object = SceneObject::Create("Camera");
    object.SetTag("MainCamera");
    object.transform.SetPosition({0, 0, -10});
    camera = object.Add<Camera>();
    // This is half the height of the view: 5 units over 100 pixels make 20 pixels a unit.
    camera->size = 2.5f;
    camera->background = Color::Black;
  }
  ~Stage() override {
    // This body runs before the members are destroyed, so the content folder is set back while the
    // temporary one still exists.
    Scenes::MakeEmpty("Empty");
    Screen::width = static_cast<int>(screen.width);
    Screen::height = static_cast<int>(screen.height);
    Content::SetFolder(content);
    SDL_FreeSurface(picture);
  }

  std::filesystem::path Folder() const { return folder.path; }
  void Write(const std::string& path, const std::string& text) {
    std::filesystem::create_directories((Folder() / path).parent_path());
    // The unnamed stream closes at the end of the statement, so the file is complete before it is
    // loaded.
    std::ofstream(Folder() / path) << text;
  }
  SpriteRenderer& Show(const std::string& sprite, Vector2 place = {}, int order = 0) {
    SceneObject& object = SceneObject::Create(sprite);
    object.transform.SetPosition(place);
    SpriteRenderer& shown = object.Add<SpriteRenderer>();
    shown.sprite = Content::Load<Sprite>(sprite);
    shown.order = order;
    return shown;
  }

  void Draw() {
    std::string path = Folder() / "picture.png";
    // The picture has to be asked for before the frame that writes it.
    Window::Picture(path);
    Loop::Frame(1 / 60.0f);
    SDL_FreeSurface(picture);
    SDL_Surface* loaded = IMG_Load(path.c_str());
    ASSERT_TRUE(loaded) << SDL_GetError();
    // RGBA32 has the bytes in the order red, green, blue, alpha on any machine, which is how At
    // reads them.
    picture = SDL_ConvertSurfaceFormat(loaded, SDL_PIXELFORMAT_RGBA32, 0);
    SDL_FreeSurface(loaded);
  }
  // As "f00" at a place of the world that the camera shows where it stands at first, each digit the rounded share of
  // one colour.
  std::string At(float x, float y) const {
    // Nothing checks the range, so the place must be in view, less than 2.5 from the middle. Rows
    // count down while y counts up.
    auto across = static_cast<int>(50 + x * 20), down = static_cast<int>(50 - y * 20);
    const uint8_t* pixel = static_cast<uint8_t*>(picture->pixels) + down * picture->pitch + across * 4;
    std::string text;
    // Half a step is added before dividing by 17: 255 gives 15, 128 gives 8 and 8 still gives 0.
    for (int i = 0; i < 3; i++) text += "0123456789abcdef"[(pixel[i] + 8) / 17];
    return text;
  }

  Ref<Camera> camera;
  SDL_Surface* picture = nullptr;

 private:
  TemporaryFolder folder;
  std::filesystem::path content;
  Rect screen;
};
