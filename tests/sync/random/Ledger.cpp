/*
 * Works out from sets of marks and chains of names whether a story has ended well. A saved mark
 * that nobody gave up must be present or in a bin, and being only in a bin needs a deletion that
 * still counts. Names are followed back through their renames, so that the first one stands for
 * the work in the sets. missing and misplaced answer with the first broken rule they find, or with
 * an empty string.
 */
#include "sync/random/Ledger.h"

#include "core/json/JsonText.h"
#include "patterns/sync/SyncPayload.h"

namespace random_sync {

static QString textOf(const Marks &marks)
{
    QList<int> sorted(marks.begin(), marks.end());
    // A set has no fixed order, so sorting gives the same marks the same text: {7, 2} becomes "2
    // 7".
    std::ranges::sort(sorted);
    QStringList texts;
    for (const int mark : sorted)
        texts += QString::number(mark);
    return texts.join(' ');
}

void Ledger::noteInClouds(const standin::UserCloud &cloud)
{
    for (const standin::UserCloud::Document &document : cloud.documents) {
        const QString hash = document.contentHash();
        // The same hash means the same content, so it is read once. Entries stay after the cloud
        // has dropped the version, as later decisions may still refer to it.
        if (m_versions.contains(hash))
            continue;
        m_versions[hash] = marksOf(readSyncPayload(parseJson(document.file).toObject()));
    }
}

void Ledger::deletes(int computer, const Marks &marks, const Marks &inClouds)
{
    // Only what no cloud has is given up at once. If {3, 4} is deleted and the clouds have 3, then
    // 4 may vanish, but 3 must reach a bin.
    rejects(marks, inClouds);
    m_deleted[computer] += marks;
}

void Ledger::undeletesAll(const Marks &marks)
{
    for (Marks &deleted : m_deleted)
        deleted -= marks;
}

Marks Ledger::deleted() const
{
    Marks all;
    // A mark counts as deleted as long as one computer's deletion stands. If two have deleted 4
    // and one takes it back, 4 is still in here.
    for (const Marks &deleted : m_deleted)
        all += deleted;
    return all;
}

void Ledger::died(const QString &user, const QString &name, const Marks &marks)
{
    m_deletions += Deletion{user, name, marks};
}

void Ledger::wants(const QString &name)
{
    m_deletions.removeIf([&](const Deletion &deletion) { return firstName(deletion.name) == firstName(name); });
}

void Ledger::wantsOnceMore(const QString &name)
{
    wants(name);
    noteTouched(name);
    m_twice += firstName(name);
}

QString Ledger::firstName(const QString &name) const
{
    // With w1 renamed to w4 and that to w9, all three lead to w1. The renames must not form a
    // circle, or this would not end.
    const auto earlier = m_earlierNames.constFind(name);
    return earlier == m_earlierNames.cend() ? name : firstName(*earlier);
}

QString Ledger::original(const QString &name) const
{
    const QString first = firstName(name);
    const auto known = m_originals.constFind(first);
    // Copies are looked up by first name, and the search goes on from there. If w5 is a copy of
    // w2, which was once w1, the answer is w1.
    return known == m_originals.cend() ? first : original(*known);
}

bool Ledger::hadName(const QString &name, const QString &earlier) const
{
    return name == earlier || (m_earlierNames.contains(name) && hadName(m_earlierNames[name], earlier));
}

bool Ledger::needChoice(const QString &cloudName, const Marks &cloud, const QString &name, const Marks &marks) const
{
    // {1, 2} against {1, 2, 5} needs no choice, as one has all of the other. {1, 2, 3} against {1,
    // 2, 5} does.
    const bool isDrawnTwice = !marks.contains(cloud) && !cloud.contains(marks);
    const bool isNamedTwice = !hadName(name, cloudName) && !hadName(cloudName, name);
    return isDrawnTwice || isNamedTwice || m_restored.contains(firstName(name));
}

QString Ledger::missing(const Marks &present, const Marks &inBins) const
{
    if (present.contains(-1))
        return "a cell has a colour that nobody painted";
    const Marks lost = Marks(m_saved) - m_givenUp - present - inBins;
    if (!lost.isEmpty())
        return "lost: " + textOf(lost);
    // Nothing is lost at this point, so whatever remains here lies in a bin and must have been
    // deleted by somebody.
    const Marks binned = Marks(m_saved) - m_givenUp - present - deleted();
    if (!binned.isEmpty())
        return "only in the bin, although nobody deleted it: " + textOf(binned);
    return {};
}

QString Ledger::misplaced(const QString &user, const QList<Work> &works) const
{
    for (const Work &work : works) {
        const QString first = firstName(work.name);
        if (work.hasContent && !work.publication.artworkId && m_published[user].contains(first)
            && !m_twice.contains(first))
            return "it was published, and has forgotten it: " + work.name;
        for (const Deletion &deletion : m_deletions) {
            // A work with a mark that the deletion did not cover may live: after {1, 2} was
            // deleted, {1} is reported, but {1, 2, 6} is not.
            if (deletion.user == user && hadName(deletion.name, work.name) && deletion.marks.contains(work.marks)
                && !m_touched.contains(firstName(work.name)))
                return "it was deleted, but lives: " + work.name;
        }
        for (const Work &other : works) {
            if (&other == &work || !other.marks.intersects(work.marks))
                continue;
            const bool isSame = firstName(other.name) == firstName(work.name);
            // Works with one first name may share marks only if somebody wanted the work once
            // more. Others may if both go back to one original, as copies do.
            if (isSame ? !m_twice.contains(firstName(work.name)) : original(other.name) != original(work.name))
                return "twins: " + work.name + " and " + other.name + " with "
                    + textOf(Marks(work.marks) & other.marks);
        }
    }
    return {};
}

} // namespace random_sync
