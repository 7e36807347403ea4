/*
 * Turns typed words into schemes, a chosen scheme into an AI picture, and that picture into a
 * pattern. start() leads through think() and describe() to choose() and draw(), and skips the
 * server when the schemes at hand belong to the same words. The words are stored under a key made
 * from the current uuid, and can move to another key when someone signs in. m_drawing numbers the
 * drawings, so that a coroutine that wakes late can tell that its result is no longer wanted.
 */
#include "TextPattern.h"

#include "ai/jobs/AiFailures.h"
#include "ai/results/ResultBeads.h"
#include "api/client/LostAnswer.h"
#include "api/session/AuthNotifier.h"
#include "beads/inventory/InventoryController.h"
#include "components/layers/Confirmation.h"
#include "components/layers/Layers.h"
#include "components/navigation/StillHere.h"
#include "components/texts/LanguageController.h"
#include "core/settings/Preferences.h"
#include "core/tasks/Attempt.h"
#include "core/text/ShortText.h"
#include "creation/aitasks/ConvertSize.h"
#include "patterns/rendering/FramePicture.h"

#include <QCoro/QCoroTimer>

/// In characters.
static constexpr int longestDescription = 780;
static constexpr int longestName = 40;

static constexpr int schemeCount = 3;

void TextPattern::classBegin()
{
    PersonalObject::classBegin();
    m_run = new AiRun(shared<AiJobs>(), this);
    try {
        // Called for its failure alone, which is logged here so that the page still opens.
        shared<InventoryController>().activeBrand();
    } catch (const Failure &failure) {
        qInfo("There are no beads to draw with: %s", failure.what());
    }
    // Sets m_wordsKey, which takeWordsAlong() compares, so it comes before the connection.
    takeUpWords();
    connect(&shared<AuthNotifier>(), &AuthNotifier::userChanged, this, &TextPattern::takeWordsAlong);
}

void TextPattern::forgetUser()
{
    putAside();
    takeUpWords();
}

void TextPattern::takeUpWords()
{
    m_wordsKey = wordsKey();
    // Set directly, since setWords() would write the text back to where it came from.
    m_words = shared<Preferences>().text(m_wordsKey).value_or("");
    useSchemes({});
    const QList<PromptHistoryEntry> former = shared<PromptHistory>().entries();
    // Schemes come back only when the newest entry was made for just these words. The check for an
    // empty wish keeps blank words from matching a blank entry.
    if (!wish().isEmpty() && !former.isEmpty() && former.first().input == wish())
        useSchemes(former.first());
    emit wordsChanged();
}

void TextPattern::takeWordsAlong()
{
    // Nothing to do after a sign-out, or when the key is still the same.
    if (!shared<AuthNotifier>().state().user || m_wordsKey == wordsKey())
        return;
    // With nothing written here, the words kept under the new key are shown instead; otherwise the
    // ones on the page replace them.
    if (wish().isEmpty()) {
        takeUpWords();
        return;
    }
    // Must happen before m_wordsKey changes, or the old copy would stay behind.
    shared<Preferences>().remove(m_wordsKey);
    m_wordsKey = wordsKey();
    shared<Preferences>().store(m_wordsKey, m_words);
}

QString TextPattern::wordsKey() const { return "text_to_pixel_" + shared<AuthNotifier>().uuid().toString(); }

void TextPattern::setWords(const QString &words)
{
    if (m_words == words)
        return;
    m_words = words;
    shared<Preferences>().store(m_wordsKey, words);
    emit wordsChanged();
}

// The longer side sets the price: 32 by 48 costs as much as 48 by 48.
int TextPattern::cost() const { return aiPictureCost(std::max(m_size.width(), m_size.height())); }

int TextPattern::beadCount() const { return m_pattern ? int(m_pattern->frames[0].layers[0].pixels.count()) : 0; }

QStringList TextPattern::palette() const
{
    QStringList colors;
    for (const PixelColor &color : shared<InventoryController>().activeColors())
        colors += color.color;
    return colors;
}

// From the words to a scheme

void TextPattern::start()
{
    if (m_isDrawing)
        return;
    if (wish().isEmpty()) {
        tell("voziruroNeedDescription");
        return;
    }
    if (shared<InventoryController>().activeColors().isEmpty()) {
        tell("imageToPixelNoPaletteSelected"); // before he pays
        return;
    }
    // Compares trimmed words, so a space added at the end does not lead to new schemes.
    if (!m_schemes.isEmpty() && m_schemesWish == wish())
        runAlone(choose()); // they are paid already
    else
        think([this, isAwaited = StillHere(shared<Router>(), this)] {
            if (isAwaited()) // else they are there when he comes back
                runAlone(choose());
        });
}

// Needs no next step: a chooser that is open already learns of the new schemes through changed().
void TextPattern::thinkAnew()
{
    think([] {});
}

void TextPattern::think(const std::function<void()> &next)
{
    // The wish is captured at the start. If the user types on meanwhile, the schemes stay tied to
    // the former words, and start() will ask for new ones.
    describing->run([this] { return describe(); },
                    [=, this, wish = wish()](const QList<PromptSuggestion> &schemes) {
                        m_schemes = schemes;
                        m_schemesWish = wish;
                        // The old index belonged to the former list.
                        m_chosen = 0;
                        emit changed();
                        next();
                    });
}

/// Returns nothing when the server had no idea, and fails when another try could be paid twice.
static QCoro::Task<QList<PromptSuggestion>> tryToDescribe(AiPrompts &prompts, QString words, QString locale,
                                                          QString hint)
{
    try {
        co_return co_await prompts.optimizePrompt(words, schemeCount, locale, hint);
    } catch (const ApiException &error) {
        // These two go up to the caller, so that describe() does not send its second request.
        if (isAnswerLost(error) || lacksCredits(error))
            throw;
        qInfo("The server makes no schemes: %s", error.what());
    }
    // Stands after the handler because C++ allows no co_await inside one.
    co_await QCoro::sleepFor(std::chrono::milliseconds(800));
    co_return {};
}

QCoro::Task<QList<PromptSuggestion>> TextPattern::describe()
{
    // This object and the history may both go during the waits, so what the requests need is
    // copied first.
    const QPointer self(this);
    const QPointer history(&shared<PromptHistory>());
    AiPrompts &prompts = shared<AiPrompts>();
    const QString locale = shared<LanguageController>().code();
    const QString words = wish();
    const QString hint =
        QString("%1x%2, square canvas, limited fuse-bead palette").arg(m_size.width()).arg(m_size.height());

    QList<PromptSuggestion> schemes = co_await tryToDescribe(prompts, words, locale, hint);
    // The second try catches nothing: its failure becomes that of the action. If the page has
    // gone, it is not made at all.
    if (schemes.isEmpty() && self)
        schemes = co_await prompts.optimizePrompt(words, schemeCount, locale, hint);
    if (schemes.isEmpty())
        throw Failure("there are no schemes", "voziruroOptimizeEmpty");
    // Noted even when the page has gone, so that the schemes can be found again through takeUp().
    const QString historyId = history ? history->add(words, schemes) : QString();
    if (self)
        self->m_historyId = historyId;
    co_return schemes;
}

void TextPattern::takeUp(const PromptHistoryEntry &entry)
{
    setWords(entry.input);
    // Sets the schemes and the choice that choose() passes to the sheet.
    useSchemes(entry);
    runAlone(choose());
}

// A default entry clears everything, as takeUpWords() uses it.
void TextPattern::useSchemes(const PromptHistoryEntry &entry)
{
    m_schemes = entry.schemes;
    m_schemesWish = entry.input;
    m_historyId = entry.id;
    m_chosen = entry.selectedIndex.value_or(0);
    emit changed();
}

QCoro::Task<> TextPattern::choose()
{
    const QPointer self(this);
    const QVariantMap question{{"maker", QVariant::fromValue(this)}, {"chosen", m_chosen}};
    const QVariant answer = co_await shared<Layers>().ask("Tessellane.Creation/SchemeChooserSheet", question);
    // An invalid answer means that no scheme was taken, and the former choice stays.
    if (!self || !answer.isValid())
        co_return;
    m_chosen = answer.toInt();
    shared<PromptHistory>().select(m_historyId, m_chosen);
    co_await draw();
}

// From a scheme to the pattern

QCoro::Task<> TextPattern::draw()
{
    const QPointer self(this);
    Layers &layers = shared<Layers>();
    Router &router = shared<Router>();
    // m_isDrawing is checked again after the wait, because another drawing may have begun while
    // credits were offered.
    if (m_isDrawing || !co_await hasCredits() || !self || m_isDrawing)
        co_return;
    // If this drawing is number 1, stopDrawing() raises the count to 2, and isWanted() is false
    // from then on.
    const int drawing = ++m_drawing;
    const auto isWanted = [=] { return self && self->m_drawing == drawing; };
    m_isDrawing = true;
    emit changed();
    try {
        const TextToPixel wanted{.description = shortText(scheme().prompt, longestDescription),
                                 .size = m_size,
                                 .colors = shared<InventoryController>().activeColors()};
        const std::optional<AiPicture> picture = co_await m_run->make(requestFor(wanted));
        if (!isWanted())
            co_return;
        // Without a picture the drawing just ends, and an earlier pattern stays.
        if (picture) {
            const PatternDocument pattern = co_await makePattern(picture->png);
            if (!isWanted())
                co_return;
            m_pattern = pattern;
            m_picture = renderFirstFrame(pattern);
        }
        stopDrawing();
    } catch (const Failure &failure) {
        // A drawing that was given up fails silently and leaves the state to whoever changed it.
        if (!isWanted())
            co_return;
        // Comes first, so that the page no longer shows a drawing while credits are offered or the
        // failure is told.
        stopDrawing();
        if (lacksCredits(failure))
            runAlone(attempt(offerCredits()));
        else
            tellAiFailure(layers, router, failure);
    }
}

QCoro::Task<PatternDocument> TextPattern::makePattern(QByteArray picture)
{
    const QString title = scheme().title.trimmed();
    // A scheme with a blank title lends no name, so the words do, cut to the same length.
    return newPatternFromResult(picture, m_size, shortText(title.isEmpty() ? wish() : title, longestName),
                                shared<InventoryController>(), shared<LanguageController>());
}

void TextPattern::stopDrawing()
{
    // Makes the number of the current drawing out of date, also for a coroutine that is still
    // waiting.
    ++m_drawing;
    m_isDrawing = false;
    emit changed();
}

void TextPattern::giveUp()
{
    if (!m_isDrawing)
        return;
    // draw() may wake after this, but finds its number outdated and touches nothing.
    m_run->giveUp();
    stopDrawing();
}

void TextPattern::putAside()
{
    // Words and schemes stay, so start() can offer the same schemes again.
    m_pattern.reset();
    m_picture = {};
    emit changed();
}

PatternDocument TextPattern::finish()
{
    // Clears the stored words too. The pattern itself stays until putAside() or the next drawing.
    setWords({});
    return pattern();
}

// Credits

QCoro::Task<bool> TextPattern::hasCredits()
{
    // Stops only what is surely too expensive; a lack that shows later comes back to draw() as a
    // failure.
    if (shared<AiJobs>().isTooExpensive(cost()))
        co_return co_await offerCredits();
    co_return true;
}

QCoro::Task<bool> TextPattern::offerCredits()
{
    // The leading :: picks the free function, as the plain name would find this method.
    return ::offerCredits(shared<AiJobs>(), shared<Layers>(), shared<Router>(), cost());
}
