/*
 * Keeps one permission flag for each service in memory and mirrors it in the saved values. The
 * setters write both through Store, while the getters read memory alone. Inspection_dataToglesGDPR
 * copies the saved choices into the flags and has to run before the getters can reflect a choice
 * from an earlier launch.
 */
#pragma once
#include "runtime/storage/Saved.h"

// Whether the player lets each outside service work. All may until the player says no, which is saved as 1.
class Status_Scene {
 public:
  // The one shared object; its definition follows the class, because the type is still incomplete
  // here.
  static Status_Scene Inst;

  bool ADS_first_enter = true;  // no advert has been shown yet
  bool GoogleAnl_statusGDPR = true;
  bool Admob_statusGDPR = true;
  bool FirstPartner_statusGDPR = true;
  bool SecondPartner_statusGDPR = true;
  bool Vungle_statusGDPR = true;
  bool Chartboost_statusGDPR = true;
  bool devToDev_statusGDPR = true;
  bool FirebaseCloud_statusGDPR = true;

  // Store hands back what it was given, so the flag and the saved value change in one statement.
  // The name passed here must match the one that Inspection_dataToglesGDPR reads, or the choice
  // would be lost at the next launch.
  void SetAcces_GoogleAnlGDPR(bool allowed) { GoogleAnl_statusGDPR = Store("GoogleAnl", allowed); }
  // The general name belongs to AdMob, both in the flag and in the saved key.
  void SetAcces_GDPR(bool allowed) { Admob_statusGDPR = Store("AdMob", allowed); }
  void SetAcces_FirstPartner(bool allowed) { FirstPartner_statusGDPR = Store("FirstPartner", allowed); }
  void SetAcces_SecondPartner(bool allowed) { SecondPartner_statusGDPR = Store("SecondPartner", allowed); }
  void SetAcces_Vungle(bool allowed) { Vungle_statusGDPR = Store("Vungle", allowed); }
  void SetAcces_Chartboost(bool allowed) { Chartboost_statusGDPR = Store("Chartboost", allowed); }
  void SetAcces_DevToDev(bool allowed) { devToDev_statusGDPR = Store("DevToDev", allowed); }
  void SetAcces_FirebaseCloud(bool allowed) { FirebaseCloud_statusGDPR = Store("FirebaseCloud", allowed); }

  bool GetAcces_GoogleAnlGDPR() const { return GoogleAnl_statusGDPR; }
  bool GetAcces_GDPR() const { return Admob_statusGDPR; }
  bool GetAcces_GDPR_FirstPartner() const { return FirstPartner_statusGDPR; }
  bool GetAcces_GDPR_SecondPartner() const { return SecondPartner_statusGDPR; }
  bool GetAcces_GDPR_Vungle() const { return Vungle_statusGDPR; }
  bool GetAcces_GDPR_Chartboost() const { return Chartboost_statusGDPR; }
  bool GetAcces_GDPR_DevToDev() const { return devToDev_statusGDPR; }
  bool GetAcces_GDPR_FirebaseCloud() const { return FirebaseCloud_statusGDPR; }

  // Overwrites the flags with what is saved. A new service needs a line here besides its flag,
  // setter and getter. ADS_first_enter is not saved and stays as it is.
  void Inspection_dataToglesGDPR() {
    GoogleAnl_statusGDPR = Stored("GoogleAnl");
    Admob_statusGDPR = Stored("AdMob");
    FirstPartner_statusGDPR = Stored("FirstPartner");
    SecondPartner_statusGDPR = Stored("SecondPartner");
    Vungle_statusGDPR = Stored("Vungle");
    Chartboost_statusGDPR = Stored("Chartboost");
    devToDev_statusGDPR = Stored("DevToDev");
    FirebaseCloud_statusGDPR = Stored("FirebaseCloud");
  }

 private:
  // The saved number is the reverse of the flag: 0 allows and anything else forbids. The spelling
  // of the prefix is part of the key, so correcting it would orphan the choices saved so far.
  static bool Stored(const std::string& service) { return Saved::GetInt("visiblToggle" + service) == 0; }
  // For example, SetAcces_Vungle(false) saves 1 under "visiblToggleVungle" and returns false;
  // later Stored("Vungle") compares 1 with 0 and gives false again.
  static bool Store(const std::string& service, bool allowed) {
    Saved::SetInt("visiblToggle" + service, allowed ? 0 : 1);
    return allowed;
  }
};

// Inline, so that the sources including this header share a single object.
inline Status_Scene Status_Scene::Inst;
