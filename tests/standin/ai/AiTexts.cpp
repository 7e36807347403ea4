/*
 * Answers requests for better prompts, ideas, sizes and posts from fixed tables and simple text
 * matching, so that the same request gets the same text as long as the public settings stay the
 * same. The constructor registers the handlers, which find the account first and then refuse
 * requests that lack their text. Two handlers book credits on the account, and what they answer is
 * built by the static functions above them. The handlers keep a pointer to this object, so it has
 * to stay in place for as long as the server calls them.
 */
#include "AiTexts.h"

#include "standin/credits/Credits.h"

#include <QRegularExpression>

namespace standin {

namespace {

// An idea with an empty icon is answered with its title alone, without a description.
struct Idea {
    QString chinese;
    QString english;
    QString icon;
};

} // namespace

static const QList<Idea> ideas{
    {"戴皇冠的小猫", "Cat with a crown", "cat"},   {"草莓蛋糕", "Strawberry cake", "strawberry"},
    {"森林小蘑菇", "Forest mushroom", "mushroom"}, {"微笑的星星", "Smiling star", ""},
    {"一束郁金香", "Bunch of tulips", "flower"},   {"小国王", "Little king", "crown"},
    {"月亮上的兔子", "Rabbit on the moon", ""},    {"圆圆的河豚", "Round puffer fish", "rocket"},
    {"下雨天的小屋", "House in the rain", ""},     {"粉色爱心", "Pink heart", ""},
};

/// What the model knows to put into English.
static const QList<std::pair<QString, QString>> words{
    {"猫", "cat"},  {"心", "heart"}, {"房", "house"},  {"星", "star"},  {"花", "flower"}, {"红", "red"},
    {"蓝", "blue"}, {"粉", "pink"},  {"黄", "yellow"}, {"绿", "green"}, {"紫", "purple"}};

// Text made of printable ASCII comes back as it is. From other text only the words in the table
// survive: "红色的猫" finds "cat", then puts "red" before it, and gives "red cat". Without a known
// word the result is empty, which intentOf takes as nothing to translate.
static QString inEnglish(const QString &text)
{
    static const QRegularExpression latin("^[\\x20-\\x7e]+$");
    if (latin.match(text).hasMatch())
        return text;
    QStringList found;
    for (const auto &[chinese, english] : words) {
        if (text.contains(chinese))
            found.prepend(english); // colours first
    }
    return found.join(' ');
}

/// Each tells less than the one before.
static QJsonArray suggestionsFor(const QString &wish, int count)
{
    const QList<QJsonObject> all{
        {{"prompt", wish + ", cute, thick outline, few flat colors, centered"},
         {"title", wish.left(8)},
         {"style", "cute"},
         {"summary", "Thick lines and few colours, easy to make"}},
        {{"prompt", wish + ", soft pastel colors, gentle shading"}, {"title", wish.left(8)}, {"style", "pastel"}},
        {{"prompt", wish + ", retro game sprite, strong contrast"}, {"title", ""}},
        {{"prompt", wish + ", seen from the side"}},
    };
    QJsonArray suggestions;
    // The clamp is needed because first() must not be asked for more than the list holds. A count
    // of 9 gives all four, and a negative or absent one gives none.
    for (const QJsonObject &one : all.first(std::clamp<qsizetype>(count, 0, all.size())))
        suggestions += one;
    return suggestions;
}

// Goes through the table in its order, so the same exclusions bring the same ideas. Titles are
// compared in the language of the answer, so an excluded English title does not keep its Chinese
// counterpart away.
static QJsonArray ideasWithout(const QJsonArray &excluded, int count, bool isChinese)
{
    QJsonArray found;
    for (const auto &[chinese, english, icon] : ideas) {
        const QString title = isChinese ? chinese : english;
        if (excluded.contains(title) || found.size() >= count)
            continue;
        // The space in front is not part of the title that the exclusion compares, so a receiver
        // has to trim the title before sending it back as excluded.
        QJsonObject idea{{"title", ' ' + title}};
        if (!icon.isEmpty()) {
            idea["icon"] = icon;
            idea["description"] = isChinese ? title + "，可爱的像素画" : title + ", as cute pixel art";
        }
        found += idea;
    }
    return found;
}

// Sets a key just for what the text mentions, so an absent key means that nothing was found. "cat
// 32x48 top left" gives the whole text as promptEn, the anchor "top-left", width 32 and height 48.
static QJsonObject intentOf(const QString &text)
{
    QJsonObject intent;
    if (const QString english = inEnglish(text); !english.isEmpty())
        intent["promptEn"] = english;
    static const QList<std::pair<QString, QString>> corners{
        {"左上|top left", "top-left"},
        {"右上|top right", "top-right"},
        {"左下|bottom left", "bottom-left"},
        {"右下|bottom right", "bottom-right"},
    };
    // The loop goes on after a hit, so of two corners in one text the later one in the table wins.
    for (const auto &[names, anchor] : corners) {
        if (text.contains(QRegularExpression(names, QRegularExpression::CaseInsensitiveOption)))
            intent["anchor"] = anchor;
    }
    static const QRegularExpression size("(\\d+)\\s*[x×]\\s*(\\d+)");
    if (const QRegularExpressionMatch match = size.match(text); match.hasMatch()) {
        intent["width"] = match.captured(1).toInt();
        intent["height"] = match.captured(2).toInt();
    }
    if (text.contains("背景") || text.contains("background"))
        intent["noBackground"] = true;
    if (text.contains("像素") || text.contains("pixel"))
        intent["outline"] = "single color black outline";
    return intent;
}

AiTexts::AiTexts(PathServer &server, Accounts &accounts)
    : m_accounts(accounts)
{
    answerDescriptions(server);
    answerPosts(server);
}

void AiTexts::answerDescriptions(PathServer &server)
{
    server.answer("POST /api/voziruro/optimize-prompt", [this](const Request &request) {
        Account &account = m_accounts.of(request);
        const QString wish = request.text("description");
        if (wish.isEmpty())
            throw Refusal{61001};
        // The balance is checked before booking, so a refused request costs nothing. A balance
        // equal to the price is enough, and a changed price holds from the next request on.
        if (account.credits() < descriptionPrice)
            throw Refusal{61003};
        Credits::book(account, -descriptionPrice, CreditKind::gift, "text_ai_chat");
        return QJsonObject{{"suggestions", suggestionsFor(wish, request.json()["count"].toInt())}};
    });
    server.answer("POST /api/voziruro/recommend-ideas", [this](const Request &request) {
        m_accounts.of(request);
        const QJsonObject json = request.json();
        return QJsonObject{
            {"ideas",
             ideasWithout(json["exclude"].toArray(), json["count"].toInt(), request.text("locale").startsWith("zh"))}};
    });
    server.answer("POST /api/voziruro/parse-intent", [this](const Request &request) {
        m_accounts.of(request);
        if (request.text("text").isEmpty())
            throw Refusal{61015};
        return intentOf(request.text("text"));
    });
}

void AiTexts::answerPosts(PathServer &server)
{
    server.answer("POST /api/vision/analyze", [this](const Request &request) {
        Account &account = m_accounts.of(request);
        if (request.text("imageUrl").isEmpty())
            throw Refusal{400};
        Credits::book(account, -2, CreditKind::gift, "vision_analyze");
        static const QRegularExpression name("作品名称：(.*)");
        // The dot stops at the end of the line, so the title is the rest of the line behind the
        // label. Without that label it is empty, and the text is written without a name.
        const QString title = name.match(request.text("prompt")).captured(1);
        return QJsonObject{{"content",
                            post.value_or("【爆款标题】\n🧩" + title
                                          + "也太可爱了吧！\n\n【正文文案】\n一个下午就能拼完的" + title
                                          + "，颜色软软的，越拼越开心～\n\n做成钥匙扣或者冰箱贴都很好看。"
                                            "已整理好正向图纸和左右镜像图纸，拼反面烫豆超方便！\n\n"
                                            "【热门标签】\n#拼豆 #拼豆图纸 #像素画 #自制小礼物\n")}};
    });
}

} // namespace standin
