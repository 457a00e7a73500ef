#pragma once

#include "client/core/constants/LanguageDefine.h"
#include "engine/assets/Asset.h"
#include "engine/prelude.h"

#include <set>

class BundleResManager;

/// Receives a loaded asset and what the caller gave along.
using ResourceCallBack = Callback<void(Ref<Asset>, Value)>;

/// Finds every picture, sound, template, table and script by its logical path: in the packages first, then among
/// what ships inside the app. All of it at once, within the call.
class ResourceManager : public Component {
public:
    static Ref<ResourceManager> instance;

    Ref<BundleResManager> bundle;
    Ref<BundleResManager> bundleLanguage;  // none for Simplified Chinese
    /// What was downloaded of each language; none until the language table was read.
    Ref<MyDictionary<LanguageDefine, std::string>> languageBundleVersion;

    void OnCreate() override;

    /// The asset, or none. The callback is called at most once, with a found asset only.
    Ref<Asset> StartLoadResource(std::string path, ResourceCallBack callback = nullptr, Value param = {});
    /// For what may be missing: loading such a path logs a warning.
    bool HasResource(std::string path);
    void SetLanguageVersion();
    /// Lets go of all assets that nobody uses.
    void ReleaseUnused();

    // Pictures by their folders; none when there is no such picture.
    Ref<Picture> GetPicRes(std::string name);
    Ref<Picture> GetVIP(std::string name);
    Ref<Picture> GetBigPic(std::string name);
    Ref<Picture> GetJiaYuan(std::string name);
    Ref<Picture> GetTuJianTitle(std::string name);
    Ref<Picture> GetMap(std::string name);
    Ref<Picture> GetRank(std::string name);
    Ref<Picture> GetPublicIcon(std::string name);
    Ref<Picture> GetHeroIcon(std::string name);
    Ref<Picture> GetHeroFull(std::string name);
    Ref<Picture> GetHeroPiFuIcon(std::string name);
    Ref<Picture> GetHeroName(std::string name);
    Ref<Picture> GetEquipIcon(std::string name);
    Ref<Picture> GetKeJiIcon(std::string name);
    Ref<Picture> GetCard(std::string name);
    Ref<Picture> GetSolier(std::string name);
    Ref<Picture> GetKaPai(std::string name);
    Ref<Picture> GetShiYong(std::string name);
    Ref<Picture> GetShiYongDesc(std::string name);
    Ref<Picture> GetDuanWei(int number);
    Ref<Picture> GetHead(std::string name);
    Ref<Picture> GetLiHui(std::string name);
    Ref<Picture> GetSkillIcon(std::string name);
    /// An achievement's picture, with its writing in the player's language when there is one.
    Ref<Picture> GetChengJiu(std::string name);

    /// A hero's voice; none, with a log line, when it is missing.
    Ref<Asset> GetHeroMusic(std::string name);
    /// The sprite of the frame around an icon of that quality.
    std::string GetColor(int quality);

private:
    std::set<std::string> missing;  // each is logged once

    Ref<Asset> Find(const std::string& path);
    NOT_FOR_SCRIPTS Ref<Picture> Load(const char* folder, const std::string& name);
    /// A picture of words, in the player's language if there is one.
    NOT_FOR_SCRIPTS Ref<Picture> LoadWords(const char* folder, const std::string& name);
};
