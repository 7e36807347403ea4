/*
 * Words the request to the model, takes its answer apart and makes a plain text from the data of
 * the work when no model is asked. Request and reading hang together by three marks: the prompt
 * demands them as headings, and sectionOf() cuts the answer at them.
 */
#include "PromoCopy.h"

#include "api/artworks/ArtworkSummary.h"

// All of this is Chinese in every language of the program, as are the places where it is posted.

static const QString titleMark = "【爆款标题】";
// All three marks must equal the headings in the prompt character for character, or no section is
// found.
static const QString bodyMark = "【正文文案】";
static const QString tagsMark = "【热门标签】";

static QString nameOf(const ArtworkSummary &artwork)
{
    const QString title = artwork.title.trimmed();
    return title.isEmpty() ? "拼豆手作" : title;
}

static int colorCountOf(const ArtworkSummary &artwork)
{
    // With 0 visible colors and 12 colors in all, this gives 12.
    return artwork.visibleColorCount >= 1 ? artwork.visibleColorCount : artwork.colorCount;
}

QString promoCopyPrompt(const ArtworkSummary &artwork)
{
    static const QString prompt =
        "你是一位资深手作博主与爆款社交媒体文案策划专家。\n"
        "请根据这张像素/拼豆作品图，撰写一篇极具吸引力的高赞种草发布文案。\n"
        "作品名称：%1\n用色数量：%2 色\n拼豆总数：%3 颗\n\n"
        "请严格按以下格式输出，不要输出其他客套话：\n"
        "【爆款标题】\n（1个带可爱emoji、吸引眼球的爆款标题）\n\n"
        "【正文文案】\n（120~200字，分段清晰，语调轻快治愈，介绍图案亮点与拼豆手感，推荐钥匙扣/包包挂件/"
        "冰箱贴等搭配场景，"
        "并提醒大家“已整理好正向图纸和左右镜像图纸，拼反面烫豆超方便”）\n\n"
        "【热门标签】\n（5-8个带#号的话题标签，用空格隔开，例如 #拼豆 #拼豆图纸 #像素画 #解压手作 #自制小礼物）\n";
    // One call with three arguments replaces them in a single pass, so a title that itself
    // contains "%2" stays as it is.
    return prompt.arg(nameOf(artwork), QString::number(colorCountOf(artwork)), QString::number(artwork.totalBeads));
}

/// What stands between a mark and the next one.
static QString sectionOf(const QString &answer, const QString &mark)
{
    const qsizetype start = answer.indexOf(mark);
    if (start < 0)
        return {};
    const QString rest = answer.sliced(start + mark.size());
    // The section ends at the nearest mark of the three, so their order in the answer does not
    // matter. In "【爆款标题】A【正文文案】B" the rest after the first mark has the next one at 1, which
    // leaves "A".
    qsizetype end = rest.size();
    for (const QString &next : {titleMark, bodyMark, tagsMark}) {
        if (const qsizetype place = rest.indexOf(next); place >= 0)
            end = std::min(end, place);
    }
    return rest.first(end).trimmed();
}

PromoCopy parsePromoCopy(const QString &answer)
{
    const QString tags = sectionOf(answer, tagsMark);
    // The title is cut to its first line, as the model may add more below it. Missing tags are
    // replaced by usual ones, while a missing title or body stays empty and makes the text
    // incomplete.
    return {sectionOf(answer, titleMark).section('\n', 0, 0).trimmed(), sectionOf(answer, bodyMark),
            tags.isEmpty() ? "#拼豆 #拼豆图纸 #像素画 #解压手作 #自制小礼物" : tags};
}

PromoCopy fallbackPromoCopy(const ArtworkSummary &artwork)
{
    const QString name = nameOf(artwork);
    const int colorCount = colorCountOf(artwork);
    // A count of 0 would read badly in a post, so a phrase takes its place; 12 gives "12 色". The
    // beads below are treated likewise.
    const QString colors = colorCount < 1 ? "多种色彩" : QString("%1 色").arg(colorCount);
    const QString beads = artwork.totalBeads < 1 ? "新手友好" : QString("%1 颗豆").arg(artwork.totalBeads);
    static const QString body =
        "今天来分享一组超可爱的【%1】拼豆图纸！一共用了 %2，总计 "
        "%3，难度适中、层次丰富，拼完真的成就感爆棚～做成钥匙扣或者小挂件挂在包包上超级吸睛！✨\n\n"
        "📌 "
        "划重点：已经为大家准备好了正向图纸和左右镜像翻转版图纸，拼反面直接烫豆超级方便，赶紧点赞收藏拼起来吧！❤"
        "️";
    return {"✨超治愈拼豆图纸分享！" + name + " 萌翻全场🧩", body.arg(name, colors, beads),
            "#拼豆 #拼豆图纸 #像素艺术 #解压手作 #自制礼物"};
}
