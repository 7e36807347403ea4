/*
 * Checks how LanguageController chooses a language and writes texts, numbers, dates, ages and
 * sizes in it. A stored language comes before the system's locale; switching stores the new one
 * and has the texts bound in QML written anew. A text is looked up by its key and its placeholders
 * are filled, and a key without a text stands for itself. The controller that a TestView shares
 * starts in English, which the expected texts rely on until a test switches.
 */
#include "components/texts/LanguageController.h"
#include "core/failure/Failure.h"
#include "core/settings/Preferences.h"
#include "support/TestView.h"
#include "support/Warnings.h"

#include <QQuickItem>
#include <gtest/gtest.h>

TEST(Language, IsTheOneThatServesTheSystemsLocaleBest)
{
    // A tag holds language, script and country. For de-AT the language is enough. For Chinese the
    // country leads to zh-TW or zh-HK, but with the script Hant even TW gives zh, as MO does
    // without one. The unsupported sv falls back to zh, and in, the old code for Indonesian, gives
    // id.
    const std::pair<LocaleTag, const char *> locales[] = {
        {{"en", "", "US"}, "en"},     {{"de", "", "AT"}, "de"},    {{"pt", "", "PT"}, "pt-BR"},
        {{"zh", "", "CN"}, "zh"},     {{"zh", "", "TW"}, "zh-TW"}, {{"zh", "", "HK"}, "zh-HK"},
        {{"zh", "", "MO"}, "zh"},     {{"sv", "", "SE"}, "zh"},    {{"in", "", "ID"}, "id"},
        {{"zh", "Hant", "TW"}, "zh"}, {{"ja", "", ""}, "ja"},
    };
    for (const auto &[locale, code] : locales)
        EXPECT_EQ(matchSupportedLanguage(locale).code, code) << locale.name().toStdString();
}

TEST(Language, IsTheStoredOneWhateverTheSystemSpeaks)
{
    QTemporaryDir folder;
    Preferences preferences(folder.filePath("preferences.ini"));
    // An unknown stored code leads to zh and not to the de of the system.
    for (const auto &[stored, code] : {std::pair("fr", "fr"), {"xx", "zh"}}) {
        preferences.store("app_language", stored);
        LanguageController language(preferences);
        language.initLanguage({"de", "", "DE"});
        EXPECT_EQ(language.code(), code);
    }
}

TEST(Language, SwitchesEveryTextAtOnceAndIsStored)
{
    TestView view("Label { text: Texts.translate('settingsTitle') }");
    LanguageController &language = view.shared<LanguageController>();
    EXPECT_EQ(view.root()->property("text"), "Settings");

    language.switchLanguage("en");
    EXPECT_FALSE(view.shared<Preferences>().text("app_language")) << "nothing was switched";
    language.switchLanguage("zh");
    EXPECT_EQ(view.root()->property("text"), "设置");
    // The tag names the country, too, while the stored code is plain zh.
    EXPECT_EQ(language.currentLanguageTag(), "zh-CN");
    EXPECT_EQ(view.shared<Preferences>().text("app_language"), "zh");
}

TEST(Language, ShowsWhatItHasForAMissingText)
{
    TestView view("Item { }");
    LanguageController &language = view.shared<LanguageController>();
    for (const auto &[code, title] :
         {std::pair("ko", "테셀레인 길드"), {"ja", "テセレーン組"}, {"zh-HK", "珑格舍"}, {"fr", "Tessellane Guild"}}) {
        language.switchLanguage(code);
        EXPECT_EQ(language.lookupText("appTitle"), title);
        const ExpectedWarning warning("No text for noSuchText");
        EXPECT_EQ(language.lookupText("noSuchText"), "noSuchText");
    }
}

TEST(Language, FillsPlaceholdersOnceAndLeavesTheOthers)
{
    const ExpectedWarning warning("No text for"); // a text that stands for its own key
    TestView view(
        "Label { text: Texts.translate('{name} has {count} of {count}, {rest}', {count: 3, name: '{count}'}) }");
    // No text has this key, so the key itself is filled. The {count} that came in as the name is
    // not filled again, and {rest}, for which there is no value, stays.
    EXPECT_EQ(view.root()->property("text"), "{count} has 3 of 3, {rest}");
}

TEST(Language, FillsInWhatAFailureBringsAlong)
{
    TestView view("Item { }");
    const auto &language = view.shared<LanguageController>();
    const auto say = [&](const QVariantMap &values) {
        return language.translate(Failure("", "libraryColorCount", values).textKey());
    };
    EXPECT_EQ(say({{"count", 2}}), "2 colours");
    EXPECT_EQ(say({{"count", 1}}), "1 colour");
    // Without a count the placeholder stays, in the text for several.
    EXPECT_EQ(say({}), "{count} colours");
}

TEST(Language, HasAnotherTextForOneWhereTheLanguageNeedsIt)
{
    TestView view("Item { }");
    LanguageController &language = view.shared<LanguageController>();
    const auto say = [&](int count) { return language.translate("libraryColorCount", {{"count", count}}); };
    EXPECT_EQ(say(1), "1 colour");
    EXPECT_EQ(say(2), "2 colours");
    language.switchLanguage("zh");
    EXPECT_EQ(say(1), "1 色");
}

TEST(Language, SaysNumbersDatesAndKeysAsItsReadersDo)
{
    TestView view("Item { }");
    LanguageController &language = view.shared<LanguageController>();
    const struct {
        const char *code, *count, *day, *keys;
    } cases[] = {
        {"en", "2,704 beads", "05/03", "Ctrl + Shift + Delete"},
        {"de", "2.704 Perlen", "05.03", "Strg + Umschalt + Entf"},
        {"zh", "共 2,704 颗", "3/5", "Ctrl + Shift + Delete"},
    };
    for (const auto &[code, count, day, keys] : cases) {
        language.switchLanguage(code);
        EXPECT_EQ(language.translate("blueprintLegendTotal", {{"count", 2704}}), count);
        // A number alone must be grouped as in the sentence: 2.704 in German, 2,704 in the other
        // two.
        EXPECT_TRUE(QString(count).contains(language.numberText(2704))) << code;
        EXPECT_EQ(language.dayText({2026, 3, 5}), day) << code;
        EXPECT_EQ(language.keyText("Ctrl + Shift + Delete"), keys) << code;
    }
}

TEST(Language, TellsOfATimeOnlyWhatIsNotOfToday)
{
    TestView view("Item { }");
    const LanguageController &language = view.shared<LanguageController>();
    const QDate today = QDate::currentDate();
    const int year = today.year();
    const auto say = [&](const QDate &day) { return language.timeText({day, {14, 30}}); };
    EXPECT_EQ(say(today), "14:30");
    // A day of this year that is not today, whenever the test runs: 3 January, or 3 February while
    // it is January.
    EXPECT_EQ(say({year, today.month() == 1 ? 2 : 1, 3}), today.month() == 1 ? "03/02 14:30" : "03/01 14:30");
    EXPECT_EQ(say({year - 1, 2, 3}), QString("03/02/%1 14:30").arg(year - 1));
}

TEST(Language, CountsAnAgeInWholeUnitsAndThenNamesTheDay)
{
    using namespace std::chrono;
    TestView view("Item { }");
    const LanguageController &language = view.shared<LanguageController>();
    const QDateTime now = QDateTime::currentDateTime();
    const auto day = [&](int days) { return language.dayText(now.addDuration(-24h * days)); };
    // Units are rounded down, so 10 s short of an hour is 59 min; the 10 s also leave the test
    // time to run. A moment still to come counts as now. countedDays is where the counting ends:
    // an age of 7 days gives the date with 7 but "7 d ago" with 30, and with infinity the counting
    // goes on.
    const struct {
        seconds passed;
        double countedDays;
        QString text;
    } cases[] = {
        {-1h, 7, "Just now"},
        {50s, 7, "Just now"},
        {60s, 7, "1 min ago"},
        {1h - 10s, 7, "59 min ago"},
        {1h, 7, "1 h ago"},
        {24h - 10s, 7, "23 h ago"},
        {24h, 7, "1 d ago"},
        {7 * 24h - 10s, 7, "6 d ago"},
        {7 * 24h, 7, day(7)},
        {7 * 24h, 30, "7 d ago"},
        {400 * 24h, std::numeric_limits<double>::infinity(), "400 d ago"},
    };
    for (const auto &[passed, countedDays, text] : cases)
        EXPECT_EQ(language.ageText(now.addDuration(-passed), countedDays), text);
    EXPECT_EQ(language.ageText(now.addDays(-8), 7, "last week"), "last week");
}

TEST(Language, LetsAnAgeGoOnWhileItIsShown)
{
    TestView view("Label { property var moment; text: Texts.age(moment) }");
    view.root()->setProperty("moment", QDateTime::currentDateTime().addSecs(-59));
    EXPECT_EQ(view.root()->property("text"), "Just now");
    // 59 s and 1.1 s together pass the 60 s at which minutes begin.
    view.wait(1100);
    QTimerEvent minute(0);
    // Time passing does not by itself write the text anew; the controller's timer event does. It
    // is sent by hand here, so the test need not wait for the timer.
    QCoreApplication::sendEvent(&view.shared<LanguageController>(), &minute);
    EXPECT_EQ(view.root()->property("text"), "1 min ago");
}

TEST(Language, WritesSizesOfFiles)
{
    TestView view("Label { property real bytes; text: Texts.formatBytes(bytes) }");
    // The unit is chosen before rounding: 1'048'575 is one byte short of 1024 * 1024, so it stays
    // in KB and rounds to 1024. KB are written whole, 1.5 becoming 2, while MB show a decimal.
    const struct {
        double bytes;
        const char *text;
    } cases[] = {{500, "500 B"}, {1023, "1023 B"},       {1100, "1 KB"},
                 {1536, "2 KB"}, {1'048'575, "1024 KB"}, {1'572'864, "1.5 MB"}};
    for (const auto &[bytes, text] : cases) {
        view.root()->setProperty("bytes", bytes);
        EXPECT_EQ(view.root()->property("text"), text);
    }
}

TEST(Language, WritesDaysAndDurationsInViewsAnewWhenItIsSwitched)
{
    // Months count from 0 in JavaScript, so 2 is March.
    TestView view("Label { property int time; property bool isExact\n"
                  "text: Texts.day(new Date(2026, 2, 5)) + ', ' + Texts.duration(time, isExact) }");
    LanguageController &language = view.shared<LanguageController>();
    // 3725 s are 1 h 2 min 5 s. Beside hours the seconds are dropped, unless isExact is set: then
    // the hour counts as 60 min and the result is 62 min 5 s. At 120 s the seconds are 0 and left
    // out.
    const struct {
        int time;
        const char *english, *chinese;
        bool isExact = false;
    } cases[] = {
        {45, "05/03, 45 s", "3/5, 45 秒"},
        {120, "05/03, 2 min", "3/5, 2 分钟"},
        {125, "05/03, 2 min 5 s", "3/5, 2 分 5 秒"},
        {3725, "05/03, 1 h 2 min", "3/5, 1 小时 2 分钟"},
        {3725, "05/03, 62 min 5 s", "3/5, 62 分 5 秒", true},
    };
    for (const auto &[time, english, chinese, isExact] : cases) {
        view.root()->setProperty("time", time);
        view.root()->setProperty("isExact", isExact);
        language.switchLanguage("en");
        EXPECT_EQ(view.root()->property("text"), english);
        language.switchLanguage("zh");
        EXPECT_EQ(view.root()->property("text"), chinese);
    }
}

TEST(Language, WritesTextsInItsOwnLetters)
{
    TestView view("Item { Label { objectName: 'label'; text: '直' } TextInputField { objectName: 'field' } }");
    LanguageController &language = view.shared<LanguageController>();
    // The character 直 is not drawn alike in Japanese and Chinese, so the language must choose the
    // font. Either of the two families will do.
    const struct {
        const char *code;
        QStringList letters;
    } cases[] = {
        {"ja", {"Yu Gothic UI", "Noto Sans CJK JP"}},
        {"ko", {"Malgun Gothic", "Noto Sans CJK KR"}},
        {"zh", {"Microsoft YaHei", "Noto Sans CJK SC"}},
    };
    for (const auto &[code, letters] : cases) {
        language.switchLanguage(code);
        for (const char *name : {"label", "field"}) {
            const QStringList families = view.find(name)->property("font").value<QFont>().families();
            // The family for the language stands second in the list. Were there no second,
            // value(1) would give an empty name and the check would fail without reading past the
            // end.
            EXPECT_TRUE(letters.contains(families.value(1))) << name << qPrintable(families.join(", "));
        }
    }
}

TEST(Language, ReadsAnyObjectOfValuesAsTexts)
{
    const auto texts = LanguageController::parseTranslations(R"({"a": "A", "n": 12, "half": 0.5})");
    ASSERT_TRUE(texts);
    EXPECT_EQ(texts->value("a"), "A");
    EXPECT_EQ(texts->value("n"), "12");
    EXPECT_EQ(texts->value("half"), "0.5");
    // An array is valid JSON but no object of texts, so nothing comes back and a warning is given.
    const ExpectedWarning warning("Error decoding language file");
    EXPECT_FALSE(LanguageController::parseTranslations("[1]"));
}
