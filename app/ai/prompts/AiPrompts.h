#pragma once

#include "ai/jobs/AiRequest.h"
#include "ai/prompts/PromptSuggestion.h"

#include <QCoro/QCoroTask>

class Credits;
class HttpClient;

/// Something that one could make.
struct PromptIdea {
    Q_GADGET
    FIELD(QString, title)
    FIELD(QString, description)
    /// "crown", "strawberry", "star", "cat", "flower" or "mushroom".
    FIELD(QString, icon, "star")

    void finishReading(const QJsonObject &json);
    bool operator==(const PromptIdea &) const = default;
};

/// What the user's words say about a picture on his canvas.
struct PromptIntent {
    Q_GADGET
    FIELD(QString, promptEn)
    /// In cells, or 0.
    FIELD(int, width)
    FIELD(int, height)
    /// "top-left", "top-right", "bottom-left", "bottom-right" or "center".
    FIELD(QString, anchor, "center")
    FIELD(bool, noBackground)
    VoziruroStyle style{};

    void finishReading(const QJsonObject &json) { style = readRecord<VoziruroStyle>(json); }
};

/// The picture to ask for once the user's words are understood. A style that he has chosen counts more than what they
/// say of one.
TextToPixel wantedPicture(const PromptIntent &intent, const VoziruroSettings &settings, QSize size);

/// Helps to say what one wants. Every function may cost credits and may fail with a Failure.
class AiPrompts {
public:
    AiPrompts(HttpClient &client, Credits &credits)
        : m_client(client)
        , m_credits(credits)
    {
    }

    /// The hint is for the server, in English.
    [[nodiscard]] QCoro::Task<QList<PromptSuggestion>> optimizePrompt(QString description, int count,
                                                                      QString locale = {}, QString hint = {});
    /// Ideas that the server has ready, without these titles. Maybe none.
    [[nodiscard]] QCoro::Task<QList<PromptIdea>> fetchIdeas(QStringList exclude, QString locale);
    /// Four ideas for whoever asks for some: when the server has none ready, it makes them.
    [[nodiscard]] QCoro::Task<QList<PromptIdea>> recommendIdeas(QStringList exclude, QString locale);
    /// Its description is never empty: else it has the user's own words.
    [[nodiscard]] QCoro::Task<PromptIntent> parseIntent(QString text, QSize canvas);

private:
    [[nodiscard]] QCoro::Task<QJsonObject> ask(RequestPath path, QJsonObject body);

    HttpClient &m_client;
    Credits &m_credits;
};
