/*
 * Turns logical paths such as "PicRes/VIP/x" into assets. The picture getters add their folder and
 * pass through Load to StartLoadResource, which calls Find and warns about what is missing. Find
 * picks between the main packages, those of the player's language and what ships inside the app;
 * the engine's own loads reach it through the loader that OnCreate sets. Packages of a language
 * count only after SetLanguageVersion has noted what was downloaded, so it has to run once the
 * language table is there.
 */
#include "client/core/resources/ResourceManager.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticLanguagePool.h"
#include "client/core/DeviceLanguages.h"
#include "client/core/resources/BundleResManager.h"
#include "client/core/update/UpdateBundleTool.h"
#include "client/prelude.h"
#include "engine/assets/Resources.h"

Ref<ResourceManager> ResourceManager::instance;

namespace {
/// Not for what has a fallback, for an empty name, which means "none", and for what its loader reports itself.
bool ShouldTell(const std::string& path) {
    // "Language" has no slash, because the name of the language follows it directly.
    for (const char* folder : {"Language", "ServerLists/", "Config/", "UI/", "Effects/", "music/Hero/", "lua"})
        if (path.starts_with(folder)) return false;
    // An empty name leaves just the folder, such as "PicRes/VIP/", hence the test for the slash.
    return !path.empty() && !path.ends_with('/');
}
}

void ResourceManager::OnCreate() {
    // The first component stays in charge; a second one changes nothing.
    if (instance) return;
    instance = this;
    bundle = New<BundleResManager>("");
    // GameMain must exist by now and know its language, since that decides whether there are
    // packages of a language at all.
    LanguageDefine language = GameMain::instance->nowLanguage;
    if (language != LanguageDefine::SimplifiedChinese) bundleLanguage = New<BundleResManager>(NameOf(language));
    Resources::SetLoader(
        [](const std::string& path) { return instance ? instance->Find(path) : Resources::Load(path); });
}

Ref<Asset> ResourceManager::StartLoadResource(std::string path, ResourceCallBack callback, Value param) {
    Ref<Asset> asset = Find(path);
    // The path enters `missing` only if ShouldTell agrees, and insert reports true only the first
    // time, so a picture asked for in every frame gives one warning.
    if (asset) callback(asset, param);
    else if (ShouldTell(path) && missing.insert(path).second) Log::Warning("there is no resource " + path);
    return asset;
}

// This is a full search that loads the asset, not a cheap look at a list; it only leaves out the
// warning.
bool ResourceManager::HasResource(std::string path) { return Find(path) != nullptr; }

Ref<Asset> ResourceManager::Find(const std::string& path) {
    if (!bundleLanguage || !path.starts_with("Language")) return bundle->LoadMainOrBuiltIn(path);
    // Until SetLanguageVersion has run the version is empty, which counts as not updated: the
    // texts and pictures then come from inside the app.
    std::string version = languageBundleVersion ? languageBundleVersion->Get(GameMain::instance->nowLanguage) : "";
    bool updated = !version.empty() && version != UpdateBundleTool::NeverUpdated;
    return updated ? bundleLanguage->LoadMainOrBuiltIn(path) : Resources::Load(path);
}

// Takes a snapshot. After the first download of a language it must run again, or Find keeps to
// what the app brought along.
void ResourceManager::SetLanguageVersion() {
    languageBundleVersion = New<MyDictionary<LanguageDefine, std::string>>();
    for (int id : *DeviceLanguages::Ids()) {
        Ref<StaticLanguageVo> row = Tables().staticLanguagePool->GetStaticDataVo(id);
        // A language without a row has no tag to ask for, so it is entered as never updated.
        languageBundleVersion->Set(
            static_cast<LanguageDefine>(id),
            row ? UpdateBundleTool::GetMaxVersion(row->downloadTag) : UpdateBundleTool::NeverUpdated);
    }
}

void ResourceManager::ReleaseUnused() {
    bundle->ReleaseUnused();
    if (bundleLanguage) bundleLanguage->ReleaseUnused();
    Resources::ReleaseUnused();
}

// ---- pictures and sounds

Ref<Picture> ResourceManager::Load(const char* folder, const std::string& name) {
    return Cast<Picture>(StartLoadResource(folder + name));
}

Ref<Picture> ResourceManager::GetPicRes(std::string name) { return Load("PicRes/", name); }
Ref<Picture> ResourceManager::GetVIP(std::string name) { return Load("PicRes/VIP/", name); }
Ref<Picture> ResourceManager::GetBigPic(std::string name) { return Load("BigPic/", name); }
Ref<Picture> ResourceManager::GetJiaYuan(std::string name) { return Load("PicRes/JiaYuan/", name); }
Ref<Picture> ResourceManager::GetTuJianTitle(std::string name) { return Load("PicRes/tujian/", name); }
Ref<Picture> ResourceManager::GetMap(std::string name) { return Load("PicRes/mapIcon/", name); }
Ref<Picture> ResourceManager::GetRank(std::string name) { return Load("PicRes/rankIcon/", name); }
Ref<Picture> ResourceManager::GetPublicIcon(std::string name) { return Load("PicRes/publicIcon/", name); }
Ref<Picture> ResourceManager::GetHeroIcon(std::string name) { return Load("PicRes/heroIcon/", name); }
Ref<Picture> ResourceManager::GetHeroFull(std::string name) { return Load("PicRes/heroFull/", name); }
Ref<Picture> ResourceManager::GetHeroPiFuIcon(std::string name) { return Load("PicRes/pifuIcon/", name); }
Ref<Picture> ResourceManager::GetEquipIcon(std::string name) { return Load("PicRes/equipIcon/", name); }
Ref<Picture> ResourceManager::GetKeJiIcon(std::string name) { return Load("PicRes/Icon/KeJi/", name); }
Ref<Picture> ResourceManager::GetCard(std::string name) { return Load("PicRes/Card/", name); }
Ref<Picture> ResourceManager::GetSolier(std::string name) { return Load("PicRes/BingZhong/", name); }
Ref<Picture> ResourceManager::GetKaPai(std::string name) { return Load("PicRes/kapai/", name); }
Ref<Picture> ResourceManager::GetShiYong(std::string name) { return Load("PicRes/shiyong/", name); }
// The same folder as GetShiYong: the same name gives the same picture.
Ref<Picture> ResourceManager::GetShiYongDesc(std::string name) { return Load("PicRes/shiyong/", name); }
// 3 becomes "PicRes/Icon/duanwei/3".
Ref<Picture> ResourceManager::GetDuanWei(int number) { return Load("PicRes/Icon/duanwei/", Number::ToText(number)); }
Ref<Picture> ResourceManager::GetHead(std::string name) { return Load("PicRes/Icon/Head/", name); }
Ref<Picture> ResourceManager::GetLiHui(std::string name) { return Load("PicRes/LiHui/", name); }
Ref<Picture> ResourceManager::GetSkillIcon(std::string name) { return Load("PicRes/skillIcon/", name); }

Ref<Picture> ResourceManager::LoadWords(const char* folder, const std::string& name) {
    LanguageDefine language = GameMain::instance->nowLanguage;
    Ref<Picture> written;
    // The path is "Language", the language's name, a slash, then the usual folder and name. If
    // nothing lies there, ShouldTell keeps quiet and the picture without translation is taken;
    // only when that is missing too does a warning come.
    if (language != LanguageDefine::SimplifiedChinese)
        written = Load("Language", NameOf(language) + "/" + folder + name);
    return written ? written : Load(folder, name);
}

Ref<Picture> ResourceManager::GetChengJiu(std::string name) { return LoadWords("PicRes/chengjiu/", name); }
// The files carry an ending of their own: "x" becomes "PicRes/heroName/xname".
Ref<Picture> ResourceManager::GetHeroName(std::string name) { return LoadWords("PicRes/heroName/", name + "name"); }

Ref<Asset> ResourceManager::GetHeroMusic(std::string name) {
    Ref<Asset> clip = StartLoadResource("music/Hero/" + name);
    // ShouldTell leaves this folder out because the message is written here, and at every failed
    // call, not just the first.
    if (!clip) Log::Error("Hero music error :" + name);
    return clip;
}

std::string ResourceManager::GetColor(int quality) {
    switch (quality) {
        case 4: return "zise_kuang";
        case 5: return "chengse_kuang";
        case 6: return "fenhong_kuang";
        // Everything outside 4 to 6, so also 0 or 7, gets this frame.
        default: return "lanse_kuang";
    }
}
