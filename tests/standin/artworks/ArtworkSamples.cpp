/*
 * Fills the list of works with samples that belong to one account: each of the six patterns in
 * five colourings, thirty works in all. Patterns are text with one letter for each cell, and a
 * colouring swaps letters before the picture is drawn. Scale, status and visits are worked out
 * from the position and the size of the list, so that lists, filters and the history have varied
 * content without random values.
 */
#include "Artworks.h"

namespace standin {

namespace {

// The tag becomes the only user tag of the work, and the rows go from the top of the picture to
// its bottom.
struct Sample {
    QString title;
    QString tag;
    QStringList rows;
};

} // namespace

static const QList<Sample> samples{
    {"小心心",
     "礼物",
     {"................", "...kkk....kkk...", "..krrrk..krrrk..", ".krwwrrkkrrrrrk.", ".krwrrrrrrrrrrk.",
      ".krrrrrrrrrrrrk.", ".krrrrrrrrrrrrk.", "..krrrrrrrrrrk..", "...krrrrrrrrk...", "....krrrrrrk....",
      ".....krrrrk.....", "......krrk......", ".......kk.......", "................"}},
    {"橘猫团子",
     "猫咪",
     {"..kk........kk..", ".kook......kook.", ".kopokkkkkkopok.", ".kooooonnoooook.", "kooooooooooooook",
      "kookkoooooookkok", "kookwkooooookwok", "koookkoonnookkok", "koppoookwwkooppk", "kooooookwwkooook",
      ".koooooooooooook", "..kkooooooooookk", "....kkkkkkkkkk.."}},
    {"郁金香",
     "花朵",
     {"...r..rr..r.....", "...rr.rr.rr.....", "...rrrrrrrr.....", "...rprrrrrr.....", "...rprrrrrr.....",
      "....rrrrrr......", ".....rrrr.......", "......gg........", "......gg...gg...", ".gg...gg..ggg...",
      ".ggg..gg.ggg....", "..ggg.ggggg.....", "...gggggg.......", "....gggg........", "......gg........",
      "......gg........", "......gg........", "......gg........"}},
    {"小蘑菇",
     "森林",
     {".....kkkkkk.....", "...kkrrrrrrkk...", "..krrrwwrrrrrk..", ".krrrrwwrrrwwrk.", ".krwwrrrrrrwwrk.",
      "krrwwrrrwwrrrrrk", "krrrrrrrwwrrrrrk", "kkkkkkkkkkkkkkkk", "...kwwwwwwwwk...", "...kwkwwwwkwk...",
      "...kwwwkkwwwk...", "....kwwwwwwk....", ".....kkkkkk....."}},
    {"小黄鸭",
     "海边",
     {".......kkkk.....", "......kyyyyk....", ".....kyyyyyyk...", ".....kyykyyyk...", "....ooyyyyyyk...",
      "...oooyyyyyyk...", ".....kyyyyyk....", "kk..kyyyyyyykk..", "kykkyyyyyyyyyyk.", "kyyyyyyooyyyyyyk",
      "kyyyyyoooyyyyyyk", ".kyyyyyyyyyyyyk.", "..kkyyyyyyyykk..", "bbbbkkkkkkkkbbbb", ".bbbbbbbbbbbbbb."}},
    {"幸运星",
     "星空",
     {"........k.......", ".......kyk......", ".......kyk......", "......kyyyk.....", "kkkkkkyyyyykkkkk",
      ".kyyyyyyyyyyyyk.", "..kyyykyyykyyk..", "...kyykyyykyk...", "...kyyyyyyyyk...", "..kyypyyyypyyk..",
      "..kyyyykkyyyyk..", ".kyyykk..kkyyyk.", ".kkkk......kkkk."}},
};

void Artworks::addSamples(const Account &owner)
{
    // The same pattern looks like another one in other colours.
    static const QStringList paints{"", "rvpl", "rbyo", "olrb", "yprv"};
    // Status numbers, taken in turn by the size of the list after adding. Starting from an empty
    // list the first work takes the second entry, and the seventh comes round to the first.
    static const QList<int> publicStates{1, 1, 2, 1, 3, 1, 4};
    for (const QString &paint : paints) {
        for (qsizetype number = 0; number < samples.size(); ++number) {
            QStringList rows = samples[number].rows;
            // Each two letters are a pair of old and new: "rvpl" turns r into v and then p into l.
            // The pairs run one after another, so a pair must not start with a letter that an
            // earlier one has produced, or it would change those cells again.
            for (qsizetype place = 0; place < paint.size(); place += 2)
                rows.replaceInStrings(paint.mid(place, 1), paint.mid(place + 1, 1));
            // Runs from 1 to 4 and moves on with each colouring, so the first pattern gets the
            // scales 1, 2, 3, 4 and 1.
            const int scale = 1 + int(number + paints.indexOf(paint)) % 4;
            Work &work = add(owner, samples[number].title, rows, scale);
            work.summary["user_tags"] = QJsonArray{samples[number].tag};
            work.summary["status"] = publicStates[works.size() % publicStates.size()];
            // Every second pattern has been visited by the owner. The time lies ten minutes times
            // the square of the list's size in the past: 10 minutes at size 1, 90 at size 3, 250
            // at size 5. The gaps grow, so the history reaches back over days.
            if (number % 2 == 0)
                work.visits[owner.uuid()] = QDateTime::currentDateTimeUtc().addSecs(-600 * works.size() * works.size());
        }
    }
}

} // namespace standin
