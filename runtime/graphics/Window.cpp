/*
 * Keeps one SDL window with an OpenGL ES 3 context, shown or hidden, and leads each frame over it.
 * BeginFrame fits the screen to the window and binds what is drawn on; EndFrame saves a picture
 * that was asked for, sets the bars around the frame and swaps. The surface, its kind and the path
 * of the next picture are shared by all functions here, so there is one surface for the whole
 * program. A path has to be set before the EndFrame that is to save it.
 */
#include "runtime/graphics/Window.h"

#include <GLES3/gl3.h>
#include <SDL.h>
#include <SDL_image.h>

#include <filesystem>

#include "runtime/Log.h"
#include "runtime/graphics/DrawingCosts.h"
#include "runtime/graphics/Texture.h"
#include "runtime/input/Screen.h"

namespace {
SDL_Window* window = nullptr;
bool offscreen = false, isFrameUnseen = false;
Texture* ownFrame = nullptr;  // when the picture has another size than the surface
std::string picturePath;

// The attributes go first, for SDL reads them when it makes the window and the context. On failure
// the window is null again, so that IsOpen tells the truth and a later try starts afresh.
void Create(const std::string& title, uint32_t flags) {
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  SDL_GL_SetAttribute(SDL_GL_STENCIL_SIZE, 8);
  window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, Screen::width,
                            Screen::height, flags | SDL_WINDOW_OPENGL);
  if (window && SDL_GL_CreateContext(window)) return;
  // Copied before the window is destroyed, for a later SDL call may replace the text.
  std::string reason = SDL_GetError();
  if (window) SDL_DestroyWindow(window);
  window = nullptr;
  throw std::runtime_error("no surface to draw on: " + reason);
}

// As large as the display has room for beside its bars, in the same shape.
void ShrinkToDisplay() {
  SDL_Rect room;
  if (SDL_GetDisplayUsableBounds(SDL_GetWindowDisplayIndex(window), &room) != 0) return;
  int top = 0, left = 0, bottom = 0, right = 0;
  SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right);
  room = {room.x + left, room.y + top, room.w - left - right, room.h - top - bottom};
  // The tighter side decides. A screen of 1600 x 900 in a room of 1280 x 800 gives 0.8 and 0.89,
  // so the window becomes 1280 x 720, with 40 left above and below.
  double share = std::min(1.0 * room.w / Screen::width, 1.0 * room.h / Screen::height);
  if (share >= 1) return;
  int width = static_cast<int>(Screen::width * share), height = static_cast<int>(Screen::height * share);
  SDL_SetWindowSize(window, width, height);
  SDL_SetWindowPosition(window, room.x + (room.w - width) / 2, room.y + (room.h - height) / 2);
}

// OpenGL hands over the bottom row first, a PNG begins with the top one: of 720 rows, row 0 goes
// to row 719. Alpha is set to full, or places where the drawing left it lower would be see-through
// in the file.
void SavePicture(const std::string& path) {
  auto width = static_cast<size_t>(Screen::width), height = static_cast<size_t>(Screen::height);
  std::vector<uint32_t> upwards(width * height), downwards(width * height);
  glReadPixels(0, 0, Screen::width, Screen::height, GL_RGBA, GL_UNSIGNED_BYTE, upwards.data());
  for (size_t y = 0; y < height; y++)
    std::transform(&upwards[y * width], &upwards[y * width] + width, &downwards[(height - 1 - y) * width],
                   [](uint32_t pixel) { return pixel | 0xff000000; });

  std::filesystem::path folder = std::filesystem::path(path).parent_path();
  if (!folder.empty()) std::filesystem::create_directories(folder);
  // The surface only borrows the pixels, so the vector has to outlive it, and freeing the surface
  // leaves them alone.
  SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(downwards.data(), Screen::width, Screen::height, 32,
                                                            Screen::width * 4, SDL_PIXELFORMAT_RGBA32);
  bool saved = surface && IMG_SavePNG(surface, path.c_str()) == 0;
  SDL_FreeSurface(surface);
  if (!saved) throw std::runtime_error("no picture '" + path + "': " + SDL_GetError());
}

void ShowBetweenBars() {
  // Only the drawing side turns to the window. The blit reads from the framebuffer that is still
  // bound for reading, so nothing may bind another one there before this.
  glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
  // A scissor left over from the frame would cut both the clearing and the blit, and a colour mask
  // would keep some channels of the bars from turning black.
  glDisable(GL_SCISSOR_TEST);
  glColorMask(true, true, true, true);
  glClearColor(0, 0, 0, 1);
  glClear(GL_COLOR_BUFFER_BIT);
  glBlitFramebuffer(0, 0, Screen::width, Screen::height, Screen::barAtSide, Screen::barBelow,
                    Screen::barAtSide + Screen::width, Screen::barBelow + Screen::height, GL_COLOR_BUFFER_BIT,
                    GL_NEAREST);
}
}  // namespace

void Window::Open(const std::string& title) {
  if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) throw std::runtime_error(std::string("no display: ") + SDL_GetError());
  // Where there is none, the library takes a driver that shows nothing, and is content.
  std::string driver = SDL_GetCurrentVideoDriver();
  if (driver == "offscreen" || driver == "dummy") throw std::runtime_error("no display");
  Create(title, SDL_WINDOW_RESIZABLE);
  ShrinkToDisplay();
  SDL_GL_SetSwapInterval(1);
  SDL_DisplayMode mode;
  // A rate of 0 means that SDL does not know it, and the old value stays. A display of 144 counts
  // as 60.
  if (SDL_GetWindowDisplayMode(window, &mode) == 0 && mode.refresh_rate > 0)
    Screen::refreshRate = std::min(mode.refresh_rate, 60);
  float dots = 0;
  if (SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(window), &dots, nullptr, nullptr) == 0) Screen::dotsPerInch = dots;
}

// A window that is already open will do, shown or not; then the offscreen flag stays as it was.
bool Window::OpenOffscreen() {
  if (window) return true;
  return Guarded("offscreen surface", [] {
    // Has to come before the video subsystem starts, which is when the driver is chosen.
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) throw std::runtime_error(SDL_GetError());
    Create("Grindle", SDL_WINDOW_HIDDEN);
    // Last, so that a surface that could not be made leaves the flag unset.
    offscreen = true;
  });
}

bool Window::IsOpen() { return window != nullptr; }

void Window::FitScreen() {
  if (!window || offscreen) return;
  int width = 0, height = 0;
  SDL_GL_GetDrawableSize(window, &width, &height);
  if (width > 0 && height > 0) Screen::Fill(width, height);  // a minimised window has no size
}

// Without a surface the path is dropped. A second call before the frame ends replaces the first.
void Window::Picture(const std::string& path) {
  if (OpenOffscreen()) picturePath = path;
}

bool Window::WantsFrame() { return window && (!offscreen || !picturePath.empty() || DrawingCosts::AreCounted()); }

bool Window::IsFrameUnseen() { return isFrameUnseen; }
void Window::AbandonFrame() { isFrameUnseen = false; }

bool Window::SavesFrame() { return !picturePath.empty(); }

void Window::BeginFrame() {
  isFrameUnseen = offscreen && picturePath.empty();
  // Before the binding, for the new size and bars decide which target BindFrame takes.
  FitScreen();
  BindFrame();
}

void Window::BindFrame() {
  // The size of the screen may change from one picture to the next, that of an offscreen window may not.
  if (!offscreen && !Screen::HasBars()) return Texture::BindScreen();
  // The texture is kept from frame to frame and made anew only when the screen has changed its
  // size.
  if (!ownFrame || ownFrame->Width() != Screen::width || ownFrame->Height() != Screen::height) {
    delete ownFrame;
    ownFrame = new Texture(Screen::width, Screen::height);
  }
  ownFrame->BindAsTarget();
}

void Window::EndFrame() {
  // Both are reset before anything can fail, so a picture that can't be saved is not tried again
  // in the next frame.
  bool wasUnseen = std::exchange(isFrameUnseen, false);
  std::string path = std::exchange(picturePath, {});
  // Before the swap, after which the content of the back buffer is undefined, and before the bars,
  // which are no part of the picture.
  if (!path.empty()) Guarded("picture", [&] { SavePicture(path); });
  DrawingCosts::Driving driving;
  if (wasUnseen) glFinish();  // the driver would keep what it has to do for ever
  if (offscreen) return;
  if (Screen::HasBars()) ShowBetweenBars();
  SDL_GL_SwapWindow(window);
}
