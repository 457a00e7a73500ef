-- Growing heroes: synthesis, awakening and rebirth.

message(1074, function()
    local first = heroes.collectable()[1].id
    return {heroIds = {first}, lishiHeros = {first}, exp = 0}
end)

message(1105, {id = 0, boss = false, zhuanshen = 0, tasks = {}, lqTasks = {}})

message(1108, {id = -1, task = zeros("a b c"), heros = {}})

on(252, function(request)
    local hero = heroes.get(request.heroIndex)
    hero.suo = not hero.suo
end)
