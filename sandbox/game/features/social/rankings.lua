-- Every ranking: the cast, and the player among them.

local QUIZ, BLOOD_WAR, CAMP_WAR, PLANE_WAR, OWN_BAND = 7, 8, 9, 12, 2

-- The key that each ranking goes by; an entry has them all.
local ORDER = {"openLevel", "wujingLevel", "mainRoleZhanli", "jjJifen", "bossTotalDamage", "bossTotalDamage", "jifen",
               "jifen", "jifen", "bossTotalDamage", "bossTotalDamage", "jifen", "jifen"}

local function entry(main, team, keys)
    return set({rank = 0, level = main.level, mainRoleZhanli = main.zhanli, zhanli = sum(team, "zhanli"), heros = hero_summaries(team),
                zhuDongSkills = main.zhuDongSkills, beiDongSkills = main.beiDongSkills}, keys)
end

local function cast_entry(member)
    local skills = map(slice(member.heroes[1].skills, 1, 5), "a")
    return entry(member.heroes[2], cast.team(member), {
        roleId = member.id, roleName = member.name, templateId = member.portrait, zhuanshen = member.rebirths,
        openLevel = math.max(member.stage, 1), wujingLevel = member.level * 2, jjJifen = member.level * 10,
        bossTotalDamage = member.power * 900, bossNowDamage = member.power * 70, jifen = member.level * 3,
        totalTime = 1200000 + member.rank * 9700, tibus = hero_summaries(slice(member.heroes, 7, 16)),
        zhuDongSkills = slice(skills, 1, 3), beiDongSkills = slice(skills, 4, 5),
    })
end

-- For the rankings of event bosses: the message and the key of the player's damage.
local EVENT_DAMAGE = {[6] = {RESPONSE_BOSS_HUODONG_ME_INFO, "totalDamage"},
                      [10] = {RESPONSE_BOSS_HUODONG_ME_INFO2, "nowBossDamage2"},
                      [11] = {RESPONSE_BOSS_HUODONG_ME_INFO2, "nowBossDamage"}}

local function own_entry(id)
    local number, total = table.unpack(EVENT_DAMAGE[id] or {RESPONSE_BOSS_ME_INFO, "totalDamage"})
    local me, boss = role(), state(number)
    local team = map(filter(heroes.formation(), function(index) return index ~= 0 end), function(index) return heroes.get(index) end)
    return entry(heroes.main(), team, {
        roleId = me.b, roleName = me.c, templateId = me.a, zhuanshen = player.rebirths(), openLevel = player.stage(),
        wujingLevel = state(RESPONSE_WUJING).level, jjJifen = me.jjJifen, bossTotalDamage = boss[total],
        bossNowDamage = boss.nowBossDamage, jifen = 0,
    })
end

for id, key in ipairs(ORDER) do
    on(REQUEST_RANK, id, function(request)
        local own, band = own_entry(id), id == BLOOD_WAR and 20 or 10
        if id == BLOOD_WAR then own.jifen = state(RESPONSE_XUEZHAN).jifen end
        if id >= PLANE_WAR then own.jifen = plane_war_score() end
        local list = map(filter(cast.all(), function(member)
            return id >= PLANE_WAR or request.rankType ~= OWN_BAND or member.level // band == own.level // band
        end), cast_entry)
        if id == QUIZ then
            set(own, {jifen = state(RESPONSE_DATI).jifen, totalTime = state(RESPONSE_DATI).totalTime})
        end
        if id == CAMP_WAR then camp_war.rank({own, table.unpack(list)}) end
        if own[key] > 0 then append(list, own) end
        table.sort(list, function(a, b) return a[key] > b[key] or a[key] == b[key] and a.roleId < b.roleId end)
        for rank, one in ipairs(list) do one.rank = rank end
        send{pd = RESPONSE_RANK, rankType = id, meRank = own, roleList = list}
    end)
end
