#pragma once

#include "ai/jobs/AiRun.h"
#include "ai/prompts/AiPrompts.h"
#include "ai/prompts/PromptHistory.h"
#include "components/pages/PersonalObject.h"
#include "patterns/document/PatternDocument.h"

#include <QImage>

/// Words that become a pattern: the server makes some schemes of them, the user takes one, and the AI draws it.
class TextPattern : public PersonalObject {
    Q_OBJECT
    QML_ELEMENT

    /// They stay until a pattern has come of them, however the program ends.
    Q_PROPERTY(QString words READ words WRITE setWords NOTIFY wordsChanged)
    /// In cells.
    Q_PROPERTY(QSize size MEMBER m_size NOTIFY changed)
    /// In credits.
    Q_PROPERTY(int cost READ cost NOTIFY changed)
    /// Makes schemes of the words.
    Q_PROPERTY(PageAction *describing MEMBER describing CONSTANT)

    /// Each a PromptSuggestion for the words.
    Q_PROPERTY(QVariantList schemes READ schemes NOTIFY changed)
    /// The scheme that is drawn, or that the pattern was drawn from.
    Q_PROPERTY(PromptSuggestion scheme READ scheme NOTIFY changed)
    Q_PROPERTY(bool isDrawing MEMBER m_isDrawing NOTIFY changed)
    Q_PROPERTY(AiRun *run MEMBER m_run CONSTANT)

    Q_PROPERTY(bool hasPattern READ hasPattern NOTIFY changed)
    Q_PROPERTY(PatternDocument pattern READ pattern NOTIFY changed)
    /// With a pixel for each cell.
    Q_PROPERTY(QImage picture MEMBER m_picture NOTIFY changed)
    Q_PROPERTY(int colorCount READ colorCount NOTIFY changed)
    Q_PROPERTY(int beadCount READ beadCount NOTIFY changed)
    /// The colours of the user's beads.
    Q_PROPERTY(QStringList palette READ palette NOTIFY changed)

public:
    using PersonalObject::PersonalObject;

    void classBegin() override;

    QString words() const { return m_words; }
    void setWords(const QString &words);
    int cost() const;
    QVariantList schemes() const { return FieldForm<QList<PromptSuggestion>>::show(m_schemes).toList(); }
    PromptSuggestion scheme() const { return m_schemes.value(m_chosen); }
    bool hasPattern() const { return m_pattern.has_value(); }
    PatternDocument pattern() const { return m_pattern.value_or(PatternDocument()); }
    int colorCount() const { return m_pattern ? int(m_pattern->colors.size()) : 0; }
    int beadCount() const;
    QStringList palette() const;

    PageAction *const describing = new PageAction(this);

    /// Lets the user choose among the schemes for his words, and draws the one he takes.
    Q_INVOKABLE void start();
    /// Does the same with those of an earlier day.
    Q_INVOKABLE void takeUp(const PromptHistoryEntry &entry);
    /// Makes other schemes of his words while he still looks at these.
    Q_INVOKABLE void thinkAnew();
    /// Nobody wants the picture that is being drawn. What was paid for it may be gone.
    Q_INVOKABLE void giveUp();
    /// Goes back to the words.
    Q_INVOKABLE void putAside();
    /// Hands over the pattern, with which the words have done their work.
    Q_INVOKABLE PatternDocument finish();

signals:
    void wordsChanged();
    void changed();

protected:
    void forgetUser() override;

private:
    /// Those that whoever is signed in has left here.
    void takeUpWords();
    /// Whoever signs in here keeps what he has written before.
    void takeWordsAlong();
    /// What the schemes are made for.
    QString wish() const { return m_words.trimmed(); }
    /// Makes schemes of the words, and goes on then.
    void think(const std::function<void()> &next);
    [[nodiscard]] QCoro::Task<QList<PromptSuggestion>> describe();
    void useSchemes(const PromptHistoryEntry &entry);
    [[nodiscard]] QCoro::Task<> choose();
    [[nodiscard]] QCoro::Task<> draw();
    [[nodiscard]] QCoro::Task<PatternDocument> makePattern(QByteArray picture);
    /// Leads to more credits when there are certainly too few, and tells whether there are enough then.
    [[nodiscard]] QCoro::Task<bool> hasCredits();
    [[nodiscard]] QCoro::Task<bool> offerCredits();
    void stopDrawing();
    QString wordsKey() const;

    AiRun *m_run = nullptr;
    QString m_words;
    /// Where the preferences keep them.
    QString m_wordsKey;
    QSize m_size{32, 32};

    QList<PromptSuggestion> m_schemes;
    QString m_schemesWish;
    QString m_historyId;
    int m_chosen = 0;

    bool m_isDrawing = false;
    /// Counts the pictures. Whoever still works on an earlier one stops.
    int m_drawing = 0;
    std::optional<PatternDocument> m_pattern;
    QImage m_picture;
};
