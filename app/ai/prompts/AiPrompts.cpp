/*
 * Sends the user's words to the server and makes its answers fit for use. The requests go through
 * ask, which has the credits renewed. recommendIdeas tries fetchIdeas first and falls back on
 * optimizePrompt, with a wish and a hint written here, so that it may send two requests in one
 * call. A parsed intent meets the user's settings in wantedPicture, which sends nothing itself.
 */
#include "AiPrompts.h"

#include "api/address/ApiPath.h"
#include "api/client/AnsweredList.h"
#include "api/client/HttpClient.h"
#include "api/credits/Credits.h"
#include "core/json/JsonText.h"
#include "core/record/ListPage.h"

// The body, the wish and the hint all take the number from here, so that they cannot ask for
// different ones.
static constexpr int ideaCount = 4;

// Both the icons that finishReading lets through and, in this order, those that pickIdeaIcon deals
// out when no word matches.
static const QStringList &ideaIcons()
{
    static const QStringList icons{"crown", "strawberry", "star", "cat", "flower", "mushroom"};
    return icons;
}

void PromptIdea::finishReading(const QJsonObject &)
{
    title = title.trimmed();
    description = description.trimmed();
    // This has to follow the trimming, so that a description of mere spaces is replaced by the
    // title too.
    if (description.isEmpty())
        description = title;
    if (!ideaIcons().contains(icon = icon.trimmed()))
        icon = "star";
}

/// The picture for an idea that has none.
static QString pickIdeaIcon(const QString &text, int index)
{
    // The first row with a match wins, so the order counts: "草莓" holds "草", a word of the flower,
    // and gets its strawberry only because that row comes earlier.
    static const std::pair<QString, QStringList> icons[] = {
        {"crown", {"皇冠", "王冠", "国王", "公主", "crown"}},
        {"strawberry", {"草莓", "果", "甜", "蛋糕", "berry", "cake"}},
        {"cat", {"猫", "犬", "狗", "兔", "熊", "cat", "puppy", "bunny"}},
        {"flower", {"花", "草", "樱", "叶", "flower", "tulip"}},
        {"mushroom", {"蘑菇", "森", "屋", "mushroom"}},
        {"star", {"星", "月", "宇宙", "魔法", "star"}},
    };
    for (const auto &[icon, words] : icons) {
        if (std::ranges::any_of(words, [&](const QString &word) { return text.contains(word, Qt::CaseInsensitive); }))
            return icon;
    }
    // Without a match the place in the list decides, so that neighbours differ: 0 gives the crown,
    // 1 the strawberry, and 6 the crown again.
    return ideaIcons()[index % ideaIcons().size()];
}

QCoro::Task<QJsonObject> AiPrompts::ask(RequestPath path, QJsonObject body)
{
    // Nothing reads this, but it has to be a named local: it lives across the co_await and goes
    // when the coroutine ends, with an answer or with a Failure.
    const auto renewed = m_credits.renewAfterwards();
    // A model may take longer than others who answer.
    co_return co_await m_client.sendWritten("POST", path, {{writeJson(body)}});
}

QCoro::Task<QList<PromptSuggestion>> AiPrompts::optimizePrompt(QString description, int count, QString locale,
                                                               QString hint)
{
    QJsonObject body{{"description", description}, {"count", count}};
    if (!locale.isEmpty())
        body["locale"] = locale;
    if (!hint.isEmpty())
        body["hint"] = hint;
    const QJsonObject answer = co_await ask(ApiPath::voziruroOptimizePrompt, body);
    QList<PromptSuggestion> suggestions = valueIn<QList<PromptSuggestion>>(answer, "suggestions");
    // Nobody can draw from a blank prompt. The caller may therefore get fewer than count, or none.
    suggestions.removeIf([](const PromptSuggestion &suggestion) { return suggestion.prompt.trimmed().isEmpty(); });
    co_return suggestions;
}

static QString wishForIdeas()
{
    static const QStringList themes{
        "萌宠小动物、猫咪小狗小兔与可爱头饰",     "甜品水果、草莓蛋糕、奶茶与马卡龙小物",
        "星月夜空、魔法药水瓶、彩虹与童话小精灵", "春日花朵、多肉盆栽、小蘑菇与森林小物",
        "太空宇航员小熊、像素小恐龙与奇幻小怪兽", "夏日海边、小海豚、贝壳与清凉冰淇淋",
    };
    // A new theme is drawn for each call, so that asking again with the same arguments can bring
    // other ideas.
    const QString &theme = themes[QRandomGenerator::global()->bounded(themes.size())];
    return QString("请推荐 %1 个不同主题的可爱拼豆图案灵感（主题方向：%2），每个方案是完全独立的不同主体")
        .arg(ideaCount)
        .arg(theme);
}

static QString hintForIdeas(const QStringList &exclude)
{
    QString hint = QString("Generate %1 completely distinct cute fuse-bead subject ideas.").arg(ideaCount);
    // Only the first ten titles go into the hint: of twelve, the last two are not mentioned.
    // fetchIdeas sends them all.
    if (!exclude.isEmpty())
        hint += " Avoid repeating: " + exclude.mid(0, 10).join(", ") + '.';
    return hint + " Each title should be a concise 3-7 char cute subject name.";
}

QCoro::Task<QList<PromptIdea>> AiPrompts::fetchIdeas(QStringList exclude, QString locale)
{
    QJsonObject body{{"count", ideaCount}, {"locale", locale}};
    if (!exclude.isEmpty())
        body["exclude"] = QJsonArray::fromStringList(exclude);
    QList<PromptIdea> ideas =
        readIntactRecords<PromptIdea>(listIn(co_await ask(ApiPath::voziruroRecommendIdeas, body))["list"].toArray());
    // The titles have been trimmed in PromptIdea::finishReading, so one of mere spaces counts as
    // empty here.
    ideas.removeIf([](const PromptIdea &idea) { return idea.title.isEmpty(); });
    co_return ideas;
}

QCoro::Task<QList<PromptIdea>> AiPrompts::recommendIdeas(QStringList exclude, QString locale)
{
    try {
        const QList<PromptIdea> ready = co_await fetchIdeas(exclude, locale);
        // Even a single ready idea is enough. An empty list goes on to the fallback, just as a
        // Failure does.
        if (!ready.isEmpty())
            co_return ready;
    } catch (const Failure &failure) {
        qInfo("The server recommends nothing: %s", failure.what());
    }
    // The fallback stands behind the try because C++ allows no co_await in a catch block. A
    // Failure from here on reaches the caller.
    QList<PromptIdea> ideas;
    for (const PromptSuggestion &suggestion :
         co_await optimizePrompt(wishForIdeas(), ideaCount, locale, hintForIdeas(exclude))) {
        const QString text = suggestion.title + ' ' + suggestion.summary;
        // The index is the number of ideas before this one is added, so the first has 0.
        ideas += {.title = suggestion.title,
                  .description = suggestion.summary.isEmpty() ? suggestion.title : suggestion.summary,
                  .icon = pickIdeaIcon(text, int(ideas.size()))};
    }
    co_return ideas;
}

QCoro::Task<PromptIntent> AiPrompts::parseIntent(QString text, QSize canvas)
{
    const QJsonObject body{{"text", text}, {"canvasWidth", canvas.width()}, {"canvasHeight", canvas.height()}};
    auto intent = readRecord<PromptIntent>(co_await ask(ApiPath::voziruroParseIntent, body));
    if (intent.promptEn.trimmed().isEmpty())
        intent.promptEn = text; // nobody shall pay for a picture of nothing
    co_return intent;
}

// The styles are not mixed: if the user has set just the outline, the shading, detail and view of
// the intent are dropped as well. Either side can take the background away. The size is the
// caller's, not the one in the intent.
TextToPixel wantedPicture(const PromptIntent &intent, const VoziruroSettings &settings, QSize size)
{
    return {.description = intent.promptEn,
            .size = size,
            .style = settings.style == VoziruroStyle() ? intent.style : settings.style,
            .noBackground = intent.noBackground || settings.noBackground,
            .textGuidanceScale = settings.textGuidanceScale};
}
