/*
 * Plays one story for each seed in a world of its own and reports those that break a rule or make
 * the program complain. A failing story is played again and again with parts left out, as long as
 * the same kind of failure remains. This relies on a story running the same way each time. The
 * shortest one found is played once more for its log.
 */
#include "sync/random/World.h"

#include <gtest/gtest.h>
#include <iostream>

using namespace random_sync;

namespace {

// Qt takes a plain function as message handler, which cannot capture anything, so the list is
// reached through this pointer. Only one HeardWarnings may live at a time.
QStringList *warnings = nullptr;

/// What the program complains of, as long as this lives.
class HeardWarnings {
public:
    HeardWarnings()
    {
        warnings = &m_texts;
        m_before = qInstallMessageHandler([](QtMsgType type, const QMessageLogContext &, const QString &text) {
            if (type == QtWarningMsg || type == QtCriticalMsg)
                *warnings += text;
        });
    }
    ~HeardWarnings() { qInstallMessageHandler(m_before); }
    HeardWarnings(const HeardWarnings &) = delete;
    HeardWarnings &operator=(const HeardWarnings &) = delete;

    QString first() const { return m_texts.value(0); }

private:
    QStringList m_texts;
    QtMessageHandler m_before;
};

QString play(const Story &story, QString *log = nullptr)
{
    // Declared before the world, so that warnings from building it are heard, and those from
    // tearing it down still find a list.
    const HeardWarnings heard;
    World world(story);
    const QString broken = world.play();
    if (log)
        *log = world.log.join('\n');
    return broken.isEmpty() ? heard.first() : broken;
}

/// Leaves out whatever is not needed to break a rule.
Story shortest(Story story, QString &broken)
{
    const auto leaveOut = [&](auto &list, qsizetype from, qsizetype count) {
        const auto whole = list;
        // The end is clipped: of 5 entries, 3 from the fourth on are just the last 2.
        list.erase(list.begin() + from, list.begin() + std::min(from + count, qsizetype(list.size())));
        const QString result = play(story);
        if (result.section(':', 0, 0) != broken.section(':', 0, 0)) { // else it may end with a harmless one
            list = whole;
            return false;
        }
        broken = result;
        return true;
    };
    const auto shorten = [&](auto &list) {
        // Large pieces go first, as each attempt costs a whole play. A list of 9 is tried in
        // pieces of 5, 2 and 1. After a success "from" stays, because the next entries have moved
        // there.
        for (qsizetype count = qsizetype(list.size() + 1) / 2; count > 0; count /= 2) {
            for (qsizetype from = 0; from < qsizetype(list.size());) {
                if (!leaveOut(list, from, count))
                    from += count;
            }
        }
    };
    // Leaving out a late step can make an earlier one needless, so this goes on until a pass
    // removes no more steps.
    for (size_t before = 0; before != story.steps.size();) {
        before = story.steps.size();
        shorten(story.steps);
        for (Step &step : story.steps) {
            shorten(step.incidents);
            for (Incident &incident : step.incidents)
                shorten(incident.steps);
        }
    }
    return story;
}

} // namespace

/// RANDOM_SYNC="first count" plays other stories than the few of every day.
TEST(RandomSync, LosesNothingWhateverHappens)
{
    // The first number is a seed and the second a count, so "37 1" plays only story 37.
    const QStringList range = qEnvironmentVariable("RANDOM_SYNC", "1 20").split(' ');
    const quint64 first = range[0].toULongLong();
    const quint64 count = range[1].toULongLong();
    for (quint64 seed = first; seed < first + count; ++seed) {
        const Story story(seed);
        QString broken = play(story);
        if (broken.isEmpty())
            continue;
        // Finding the shortest way takes a while.
        std::cerr << "seed " << seed << ": " << broken.toStdString() << std::endl;
        // broken is updated on the way and then fits the shortened story, so it may name other
        // marks than the line above.
        const Story found = shortest(story, broken);
        QString log;
        play(found, &log);
        ADD_FAILURE() << broken.toStdString() << '\n'
                      << found.text().toStdString() << "What happened:\n"
                      << log.toStdString();
    }
}
