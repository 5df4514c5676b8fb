/*
 * Looks up a handler's window class and settings on demand; its own data goes before the manager's
 * default. WindowType must not be asked of an empty handler, which has no className to call.
 */
#include "game/ui/framework/windows/IWindowHandler.h"

#include "game/ui/framework/windows/WindowManager.h"

const Type& IWindowHandler::WindowType() const { return Type::Named(className()); }

WindowData IWindowHandler::DataCopy() const {
  return data ? *data : WindowManager::Utility::GetDefaultWindowData(*this);
}

TWindowHandler<AWindowBase> IWindowHandler::AsBase() const { return TWindowHandler<AWindowBase>(resourcesPath); }
