/*
 * Builds the contact details and quick settings from objects of the other groups, and shares both
 * with a QML engine.
 */
#pragma once

#include "api/ApiObjects.h"
#include "components/ComponentObjects.h"
#include "editor/EditorObjects.h"
#include "settings/about/Contact.h"
#include "settings/choices/QuickSettings.h"

struct SettingsObjects {
    SettingsObjects(CoreObjects &core, ComponentObjects &components, EditorObjects &editor)
        : contact(core.deployment)
        , quickSettings(components.theme, components.language, editor.editorPanels, components.metrics,
                        components.layers)
    {
    }

    void shareWith(QQmlEngine &engine)
    {
        /* A QObject cannot be copied, so these are the members themselves, which end with this
           struct. */
        SharedObjects::share(engine, contact);
        SharedObjects::share(engine, quickSettings);
    }

    Contact contact;
    QuickSettings quickSettings;
};
