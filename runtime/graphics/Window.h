#pragma once
#include <string>

// The surface that the game is drawn on. Without one the game runs all the same, and nothing is drawn.
class Window {
 public:
  // A window on the display. Throws when there is no display.
  static void Open(const std::string& title);
  // A surface that nobody sees, for pictures. True when it is there.
  static bool OpenOffscreen();
  static bool IsOpen();
  // The screen fills the window. Offscreen it keeps the size that its user gave it.
  static void FitScreen();

  // Saves the next frame that is drawn as a PNG file, of Screen::width x Screen::height. Opens an offscreen surface if
  // there is none.
  static void Picture(const std::string& path);

  // The frame that is drawn just now is offscreen, and no picture is taken of it.
  static bool IsFrameUnseen();

  // What is drawn from now on belongs to the frame again, after a picture of its own.
  static void BindFrame();

 private:
  friend class Drawing;
  // A window wants every frame, an offscreen surface only those of which a picture is taken, unless costs are counted.
  static bool WantsFrame();
  static bool SavesFrame();
  static void BeginFrame();
  static void AbandonFrame();  // it never reaches the screen
  static void EndFrame();
};
