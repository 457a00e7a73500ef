-- One description for each of the long chapters that GameLevel.lua adds.
for _, chapter in ipairs(table_rows("ChapterReward")) do
    local from = 301 + (tonumber(chapter.chapter) - 16) * 200
    if from > 300 then
        row(from, from + 199, chapter["description:zh"] .. "。", chapter["description:en"] .. ".", chapter.chapter)
    end
end
