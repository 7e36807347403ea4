/*
 * Collects the texts of a new topic, lets the server draft them and finally creates the topic.
 * Each draft replaces the three texts and is kept in m_draft, which goes along with the next
 * request so that the server can build on it. Sending uploads the example pictures before the
 * topic is created with their addresses.
 */
#include "TopicForm.h"

#include "api/topics/Topics.h"
#include "components/texts/LanguageController.h"

// Spaces alone count as no title, and a single character such as " a " as too short. An empty
// result means no fault.
static QString titleFault(const QString &typed)
{
    const qsizetype length = typed.trimmed().size();
    return length == 0 ? "topicCreateFieldTitleRequired" : length < 2 ? "topicCreateFieldTitleMin" : "";
}

TopicForm::TopicForm(QObject *parent)
    : Form({textValue("title", titleFault), textValue("intro"), textValue("description")}, parent)
{
}

void TopicForm::startOver()
{
    // Otherwise the next topic's first draft would be built on that of the previous one.
    m_draft.reset();
    Form::startOver();
}

QString TopicForm::context() const
{
    const LanguageController &language = shared<LanguageController>();
    QStringList parts;
    for (const auto &[key, name] :
         {std::pair("topicCreateAiContextTitle", "title"), std::pair("topicCreateAiContextIntro", "intro"),
          std::pair("topicCreateAiContextDescription", "description")}) {
        // Empty texts are left out together with their labels, so a form with only a title gives
        // one part and no separator.
        if (const QString value = text(name); !value.isEmpty())
            parts += language.translate(key, {{"value", value}});
    }
    return parts.join("。");
}

void TopicForm::draft(const QString &idea, const QString &feedback, const QString &context)
{
    // A draft must not replace the texts while they are being sent, and without an idea there is
    // nothing to ask for.
    if (sending->isRunning() || idea.trimmed().isEmpty())
        return;
    drafting->run(
        [&] {
            return shared<Topics>().draftWithAi({idea, m_draft, feedback, context});
        },
        [this](const TopicDraft &draft) {
            // Keeps the server's version. Later edits in the form do not alter it and reach the
            // server through the context argument.
            m_draft = draft;
            set("title", draft.title);
            set("intro", draft.intro);
            set("description", draft.description);
            tell("topicCreateAiDraftSuccess");
        });
}

QCoro::Task<QVariant> TopicForm::send()
{
    const QPointer self(this);
    Topics &topics = shared<Topics>();
    Topic topic;
    // The texts are read before the upload, so what is typed during it does not enter this topic.
    topic.title = text("title");
    topic.intro = text("intro");
    topic.description = text("description");
    const QList<PhotoImage> sent = co_await photos()->send("other");
    if (!self || !setOff()) // whoever leaves meanwhile does not want it any more
        co_return {};
    for (const PhotoImage &photo : sent)
        topic.examplePicUrls += photo.url;
    co_return QVariant::fromValue(co_await topics.create(topic, this));
}
