pragma Singleton
import QtQuick
import Tessellane.Components

// The names, symbols and colours of the settings of the service, and how their values are written.
QtObject {
    readonly property var categories: ({
        security: {label: Texts.translate("configCatSecurity"), symbol: "lock", tone: Theme.shade("#C62828", "#EF9A9A")},
        registration: {label: Texts.translate("configCatRegistration"), symbol: "person_add",
                       tone: Theme.shade("#1565C0", "#90CAF9")},
        verification: {label: Texts.translate("configCatVerification"), symbol: "verified_user",
                       tone: Theme.shade("#00695C", "#80CBC4")},
        user: {label: Texts.translate("configCatUser"), symbol: "person", tone: Theme.shade("#4527A0", "#B39DDB")},
        review: {label: Texts.translate("configCatReview"), symbol: "fact_check",
                 tone: Theme.shade("#AD1457", "#F48FB1")},
        clientEntry: {label: Texts.translate("configCatClientEntry"), symbol: "visibility",
                      tone: Theme.shade("#00627A", "#80DEEA")},
        commentPolicy: {label: Texts.translate("configCatCommentPolicy"), symbol: "chat_bubble_outline",
                        tone: Theme.shade("#5D4037", "#BCAAA4")},
        rateLimit: {label: Texts.translate("configCatRateLimit"), symbol: "speed",
                    tone: Theme.shade("#A84300", "#FFCC80")},
        experience: {label: Texts.translate("configCatExperience"), symbol: "trending_up",
                     tone: Theme.shade("#2E7D32", "#A5D6A7")},
        artwork: {label: Texts.translate("configCatArtwork"), symbol: "image", tone: Theme.shade("#6A1B9A", "#CE93D8")},
        app: {label: Texts.translate("configCatApp"), symbol: "apps", tone: Theme.shade("#37474F", "#B0BEC5")},
        credits: {label: Texts.translate("configCatCredits"), symbol: "paid", tone: Theme.shade("#8A5A00", "#FFE082")},
        voziruro: {label: Texts.translate("configCatAi"), symbol: "auto_awesome",
                   tone: Theme.shade("#283593", "#9FA8DA")}
    })

    function labelOf(row: var): string { return row.textKey ? Texts.translate(row.textKey) : row.key }
    function textOf(row: var, value: var): string {
        switch (row.control) {
        case "toggle":
            return Texts.translate(value ? "adminOn" : "adminOff")
        case "limit":
            return value === "0" || !value ? Texts.translate("adminNoLimit") : value
        case "secret": // never its characters
            return Texts.translate(value ? "adminSecretNew" : "adminSecretPresent")
        default:
            return value ?? ""
        }
    }
}
