/*
 * Builds the objects of the colouring part from those of the other parts, connects the records to
 * the artworks, and shares all four with a QML engine.
 */
#pragma once

#include "coloring/game/Challenges.h"
#include "coloring/game/ColoringResults.h"
#include "coloring/game/PuzzleSource.h"
#include "coloring/records/ColoringRecords.h"
#include "community/CommunityObjects.h"

struct ColoringObjects {
    ColoringObjects(Database &database, ApiObjects &api, ComponentObjects &components, AccountObjects &account,
                    CommunityObjects &community)
        : coloringRecords(database)
        , challenges(api.client, api.artworks)
        , coloringResults(coloringRecords, challenges, api.auth)
        , puzzleSource(api.artworks, community.artworkImport, challenges, api.auth, account.loginPrompt,
                       components.language)
    {
        coloringRecords.followWorks(api.artworks);
    }

    void shareWith(QQmlEngine &engine)
    {
        SharedObjects::share(engine, coloringRecords);
        SharedObjects::share(engine, challenges);
        SharedObjects::share(engine, coloringResults);
        SharedObjects::share(engine, puzzleSource);
    }

    /* Members are built in the order of their declaration. coloringResults is built from
       coloringRecords and challenges, and puzzleSource from challenges, so those two have to stay
       first. */
    ColoringRecords coloringRecords;
    Challenges challenges;
    ColoringResults coloringResults;
    PuzzleSource puzzleSource;
};
