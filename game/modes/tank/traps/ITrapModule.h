#pragma once
#include "runtime/object/Type.h"

// What a trap does to those who touch it. The trap finds its modules below itself, and switches them.
// Its names say "module" where a component has the plain ones for itself.
class ITrapModule {
 public:
  virtual ~ITrapModule() = default;
  virtual bool IsModuleEnabled() const = 0;
  virtual void SetModuleEnabled(bool on) = 0;
  virtual int Upgrade() const = 0;
  virtual void SetUpgrade(int upgrade) = 0;
  virtual void OnTrapDestroyed() = 0;
};
INTERFACE(ITrapModule)
