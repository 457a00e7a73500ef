/*
 * Creates the table pools and fills them from text assets. The login texts, the strings and the
 * language list each have their own loader and can come before the rest. CreateData then makes the
 * pools still missing and tells the caller which file belongs to which target. LoadedAsset takes
 * each asset back with its target, finds the field that holds it, and has Fill cut the text into
 * lines for the pool. CreateData must run before LoadedAsset, as it makes the targets.
 */
#include "client/config/StaticDataPool.h"

#include "client/config/StaticLanguagePool.h"
#include "client/config/StaticLoginTalkPool.h"
#include "client/config/StaticStringPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/prelude.h"

Ref<StaticDataPool> StaticDataPool::instance;

namespace {
/// The fields that hold a table.
std::vector<const Field*> TableFields() {
    // The tables are found through the type's field data, so a new field that refers to a kind of
    // StaticPool is picked up without being registered here.
    std::vector<const Field*> tables;
    for (const Field& field : TypeOf<StaticDataPool>().Table()->fields)
        if (field.kind->target && field.kind->target->Is(TypeOf<StaticPool>())) tables.push_back(&field);
    return tables;
}
}

StaticDataPool::StaticDataPool() { instance = this; }

void StaticDataPool::InitFirtTable() {
    staticLoginTalkPool = New<StaticLoginTalkPool>();
    Load(staticLoginTalkPool, "LoginTalk");
}

void StaticDataPool::LoadLanguage() {
    staticStringPool = New<StaticStringPool>();
    Load(staticStringPool, "Strings");
}

void StaticDataPool::LoadLanguageList() {
    staticLanguagePool = New<StaticLanguagePool>();
    // Bypasses Load, which would look in the current language's folder first; the list of
    // languages comes from the shared folder.
    Fill(staticLanguagePool, ResourceManager::instance->StartLoadResource("Config/Language"));
    ResourceManager::instance->SetLanguageVersion();
}

void StaticDataPool::Load(Ref<StaticPool> table, std::string file) {
    Ref<ResourceManager> resources = ResourceManager::instance;
    std::string folder = "Language" + NameOf(GameMain::instance->nowLanguage) + "/Config/";
    Ref<TextAsset> text = Cast<TextAsset>(resources->StartLoadResource(folder + file));
    // A file that the current language does not have is taken from the shared folder.
    if (!text) text = Cast<TextAsset>(resources->StartLoadResource("Config/" + file));
    Fill(table, text);
}

void StaticDataPool::CreateData(Ref<List<std::string>> dataUrl, RefList<Object> dataPool) {
    // A second call leaves both of the caller's lists as they are.
    if (hadLoad) return;
    // Must exist before the targets are read below, since LoadedAsset recognises the word list by
    // comparing against it.
    pbzList = New<List<std::string>>();
    // The texts and the languages are there already.
    for (const Field* field : TableFields())
        if (!field->kind->read(field->In(*this)))
            field->kind->write(field->In(*this), field->kind->target->Table()->make());
    // Both lists grow in step, so a file and its target share the same index.
    for (const auto& [name, file] : StateTable::Of(GetType()).loaded) {
        const Field* field = GetType().FindField(name);
        dataUrl->Add(file);
        dataPool->Add(field->kind->read(field->In(*this)).As<Object>());
    }
    hadLoad = true;
}

void StaticDataPool::LoadedAsset(Ref<Asset> asset, Value loadPool) {
    if (!loadPool) return;
    // The word list is not a StaticPool, so the search through the table fields would miss it; it
    // is dealt with first.
    if (loadPool.As<List<std::string>>() == pbzList) {
        Ref<TextAsset> words = Cast<TextAsset>(asset);
        if (!words) return;
        // Empty pieces and those of one or two spaces are dropped, so "a、 、b" adds just a and b.
        for (const std::string& word : Text::Split(words->text, "、"))
            if (!word.empty() && word != " " && word != "  ") AddPbz(word);
        return;
    }
    // The target is matched by the pool a field holds at this moment, so a pool replaced since
    // CreateData no longer receives its file.
    for (const Field* field : TableFields())
        if (field->kind->read(field->In(*this)) == loadPool) Fill(loadPool.As<StaticPool>(), asset);
}

void StaticDataPool::Fill(Ref<StaticPool> table, Ref<Asset> asset) {
    Ref<TextAsset> text = Cast<TextAsset>(asset);
    // An asset that is not text leaves the table untouched.
    if (!text) return;
    StaticPool::nowFile = text->name;
    table->AddData(LoadData(text));
}

Ref<List<std::string>> StaticDataPool::LoadData(Ref<TextAsset> textAsset) {
    std::vector<std::string_view> views = Text::SplitViews(textAsset->text, "\r\n");
    Ref<List<std::string>> lines = NewList();
    lines->Reserve(static_cast<int>(views.size()));
    // The views only point into the asset's text, so each line is copied to stand on its own.
    for (std::string_view line : views) lines->Add(std::string(line));
    return lines;
}

void StaticDataPool::AddPbz(std::string word) { pbzList->Add(word); }
